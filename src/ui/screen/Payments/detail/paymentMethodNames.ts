import { message } from '@wisp/intl'

/** Payment methods whose display name cannot be derived from their type. */
export const paymentMethods = {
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
