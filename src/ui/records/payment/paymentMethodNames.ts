import { capitalizeFirstLetter } from '@/utils/capitalizeFirstLetter'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, message } from '@wisp/intl'

/** Other payment methods are named after their type, which only suits brand names. */
export const paymentMethods = {
  apm_card: message({ id: 'tillbook_app.payment.payment_method.card', defaultMessage: 'Card' }),
  apm_card_present: message({
    id: 'tillbook_app.payment.payment_method.card_present',
    defaultMessage: 'Card Present',
  }),
  apm_ach_credit_transfer: message({
    id: 'tillbook_app.payment.payment_method.ach_credit_transfer',
    defaultMessage: 'ACH Credit Transfer',
  }),
  apm_ach_debit: message({
    id: 'tillbook_app.payment.payment_method.ach_debit',
    defaultMessage: 'ACH Direct Debit',
  }),
  apm_sepa_debit: message({
    id: 'tillbook_app.payment.payment_method.sepa_debit',
    defaultMessage: 'SEPA Direct Debit',
  }),
} as const

/** The display name of a payment method type: "some_method" becomes "Some Method". */
export function getIntlSource(intl: IntlObject, type: string): string {
  const name = lookUp(paymentMethods, `apm_${type}`)
  return name ? intl.formatMessage(name) : type.split('_').map(capitalizeFirstLetter).join(' ')
}
