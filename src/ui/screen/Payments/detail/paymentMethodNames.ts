import { message } from '@wisp/intl'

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
