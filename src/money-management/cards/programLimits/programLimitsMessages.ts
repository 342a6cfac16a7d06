/*
 * Holds the wording of the program limits table: a label for each of the two columns, and pairs of
 * a title and a description for the rows. `getRowTexts` chooses a pair by the row's kind and
 * formats both texts with the same two values, `interval` and `categories`. Texts without a
 * placeholder, such as those for the daily limit, simply ignore them.
 */
import { message } from '@wisp/intl'

/**
 * The words before the braces in a `select` are the interval strings of the API and must match
 * them exactly; they are not text to translate. An interval without a branch falls to `other`, so
 * a card-wide limit would then read `Card limit`. A category title does not name its interval: a
 * weekly and a monthly limit on fuel have the same title, and only their descriptions tell them
 * apart.
 */
export const programLimitsMessages = {
  prepaidCard: message({
    id: 'money_management_common.cards.program_limits.prepaid_card',
    defaultMessage: 'Prepaid card',
  }),
  chargeCard: message({
    id: 'money_management_common.cards.program_limits.charge_card',
    defaultMessage: 'Charge card',
  }),
  dailyTitle: message({
    id: 'money_management_common.cards.program_limits.daily_title',
    defaultMessage: 'Daily limit',
  }),
  dailyDescription: message({
    id: 'money_management_common.cards.program_limits.daily_description',
    defaultMessage: 'The maximum you can spend every day. Resets at 00:00 UTC.',
  }),
  perAuthorizationTitle: message({
    id: 'money_management_common.cards.program_limits.per_authorization_title',
    defaultMessage: 'Per-authorisation limit',
  }),
  perAuthorizationDescription: message({
    id: 'money_management_common.cards.program_limits.per_authorization_description',
    defaultMessage: 'The maximum you can spend per authorisation.',
  }),
  atmTitle: message({
    id: 'money_management_common.cards.program_limits.atm_title',
    defaultMessage: 'ATM limit',
  }),
  atmDescription: message({
    id: 'money_management_common.cards.program_limits.atm_description',
    defaultMessage: 'The maximum you can withdraw from ATMs each day per card.',
  }),
  categoriesTitle: message({
    id: 'money_management_common.cards.program_limits.categories_title',
    defaultMessage: '{categories} limit',
  }),
  categoriesDescription: message({
    id: 'money_management_common.cards.program_limits.categories_description',
    defaultMessage:
      '{interval, select, per_authorization {The maximum you can spend per authorisation.} daily {The maximum you can spend daily.} weekly {The maximum you can spend weekly.} monthly {The maximum you can spend monthly.} yearly {The maximum you can spend yearly.} all_time {The maximum you can spend over all time.} other {The maximum you can spend.}}',
  }),
  cardWideTitle: message({
    id: 'money_management_common.cards.program_limits.card_wide_title',
    defaultMessage:
      '{interval, select, per_authorization {Per-authorisation limit} daily {Daily limit} weekly {Weekly limit} monthly {Monthly limit} yearly {Yearly limit} all_time {All-time limit} other {Card limit}}',
  }),
  cardWideDescription: message({
    id: 'money_management_common.cards.program_limits.card_wide_description',
    defaultMessage:
      '{interval, select, per_authorization {The maximum you can spend per authorisation.} daily {The maximum you can spend daily.} weekly {The maximum you can spend weekly.} monthly {The maximum you can spend monthly.} yearly {The maximum you can spend yearly.} all_time {The maximum you can spend over all time.} other {The maximum you can spend.}}',
  }),
}
