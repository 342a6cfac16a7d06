/*
 * Subtitles about arrival times, and the title for a network without a label of its own.
 */
import { message } from '@wisp/intl'

/**
 * The wire subtitle picks its plural by count: 1 gives "1 business day", 10 gives "10 business
 * days". The card subtitle adds the fee only when an amount is given; an undefined one selects the
 * empty branch.
 */
export const methodMessages = {
  bankSubtitle: message({
    id: 'tillbook_app.send_money_flow.method_display.bank_subtitle',
    defaultMessage: 'Arrives within 1 business day',
  }),
  wireSubtitle: message({
    id: 'tillbook_app.send_money_flow.method_display.wire_subtitle',
    defaultMessage: 'Arrives within {businessDays, plural, one {# business day} other {# business days}}',
  }),
  cardSubtitle: message({
    id: 'tillbook_app.send_money_flow.method_display.card_subtitle',
    defaultMessage:
      'Arrives in minutes{formattedFeeAmount, select, undefined {} other { · Fee starts at {formattedFeeAmount}}}',
  }),
  genericTitle: message({
    id: 'tillbook_app.send_money_flow.method_display.generic_title',
    defaultMessage: 'Transfer',
  }),
  genericSubtitle: message({
    id: 'tillbook_app.send_money_flow.method_display.generic_subtitle',
    defaultMessage: 'Delivery timing varies',
  }),
}
