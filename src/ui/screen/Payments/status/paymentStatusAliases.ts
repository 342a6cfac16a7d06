import type { PaymentStatus } from './paymentStatusMessages'

/** Maps server statuses to the display status, where the two differ. */
export const paymentStatusAliases: Readonly<Record<string, PaymentStatus>> = {
  partial_refund: 'partially_refunded',
  partial_capture: 'partially_captured',
  requires_payment_method: 'incomplete',
  requires_confirmation: 'incomplete',
  requires_action: 'incomplete',
  requires_capture: 'uncaptured',
}
