/** The event types that the feed requests: those relevant to a business owner. */
export const BASE_EVENT_TYPES = [
  'charge.succeeded',
  'charge.failed',
  'charge.refunded',
  'charge.dispute.created',
  'charge.dispute.closed',
  'customer.created',
  'customer.subscription.created',
  'customer.subscription.deleted',
  'customer.subscription.trial_will_end',
  'invoice.paid',
  'invoice.payment_failed',
  'payout.paid',
  'payout.failed',
  'vigilo.early_fraud_warning.created',
] as const
