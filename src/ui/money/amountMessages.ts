/*
 * Message descriptors for amount inputs and payout sources; their placeholders are filled in
 * during formatting.
 */
import { message } from '@wisp/intl'

export const amountMessages = {
  label: message({ id: 'tillbook_app.components.amountInput.label', defaultMessage: 'Amount in {currency}' }),
  fromCardPayments: message({
    id: 'tillbook_app.createPayout.balanceSourceDescriptionCard',
    defaultMessage: '{amount} from card payments',
  }),
}
