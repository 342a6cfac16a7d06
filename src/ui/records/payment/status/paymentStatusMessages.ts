/*
 * Holds one translatable label per display status, and its keys define which statuses exist.
 * getPaymentStatus and getPaymentRecordStatus return these keys, while getPaymentStatusLabel takes
 * any string, maps server aliases such as requires_action to incomplete, and then looks up the
 * label here. A status with no entry is logged as an error and shown as raw text. Expired,
 * processing and refund_debit_requires_action are not results of those two functions, so they
 * reach the lookup only from a status passed in directly.
 */
import { message } from '@wisp/intl'

/** The payment status labels, shared by every screen that shows payments. */
export const paymentStatusMessages = {
  blocked: message({ id: 'tillbook_app.payment.payment_status.blocked', defaultMessage: 'Blocked' }),
  canceled: message({ id: 'tillbook_app.payment.payment_status.canceled', defaultMessage: 'Canceled' }),
  disputed: message({ id: 'tillbook_app.payment.payment_status.disputed', defaultMessage: 'Disputed' }),
  early_fraud_warning: message({
    id: 'tillbook_app.payment.payment_status.early_fraud_warning',
    defaultMessage: 'Early Fraud Warning',
  }),
  expired: message({ id: 'tillbook_app.payment.payment_status.expired', defaultMessage: 'Expired' }),
  failed: message({ id: 'tillbook_app.payment.payment_status.failed', defaultMessage: 'Failed' }),
  incomplete: message({ id: 'tillbook_app.payment.payment_status.incomplete', defaultMessage: 'Incomplete' }),
  lost: message({ id: 'tillbook_app.payment.payment_status.lost', defaultMessage: 'Lost' }),
  partially_captured: message({
    id: 'tillbook_app.payment.payment_status.partially_captured',
    defaultMessage: 'Partially Captured',
  }),
  partially_refunded: message({
    id: 'tillbook_app.payment.payment_status.partially_refunded',
    defaultMessage: 'Partially Refunded',
  }),
  partially_reversed: message({
    id: 'tillbook_app.payment.payment_status.partially_reversed',
    defaultMessage: 'Partially Reversed',
  }),
  pending: message({ id: 'tillbook_app.payment.payment_status.pending', defaultMessage: 'Pending' }),
  processing: message({ id: 'tillbook_app.payment.payment_status.processing', defaultMessage: 'Processing' }),
  pending_refund: message({
    id: 'tillbook_app.payment.payment_status.pending_refund',
    defaultMessage: 'Pending Refund',
  }),
  refund_debit_requires_action: message({
    id: 'tillbook_app.payment.payment_status.refund_debit_requires_action',
    defaultMessage: 'Action Required',
  }),
  refund_needs_response: message({
    id: 'tillbook_app.payment.payment_status.refund_needs_response',
    defaultMessage: 'Needs Response',
  }),
  refunded: message({ id: 'tillbook_app.payment.payment_status.refunded', defaultMessage: 'Refunded' }),
  rerouted: message({ id: 'tillbook_app.payment.payment_status.rerouted', defaultMessage: 'Rerouted' }),
  reversed: message({ id: 'tillbook_app.payment.payment_status.reversed', defaultMessage: 'Reversed' }),
  succeeded: message({ id: 'tillbook_app.payment.payment_status.succeeded', defaultMessage: 'Succeeded' }),
  uncaptured: message({ id: 'tillbook_app.payment.payment_status.uncaptured', defaultMessage: 'Uncaptured' }),
} as const

/**
 * Taken from the table's keys, so a status cannot join the type without a label. Renaming or
 * removing a key makes the compiler reject the rules and aliases that still use the old one.
 * Server spellings such as partial_refund are not members and need an alias first.
 */
export type PaymentStatus = keyof typeof paymentStatusMessages
