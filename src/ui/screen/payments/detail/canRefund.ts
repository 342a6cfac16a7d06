import type { PaymentCharge } from '../queries/PaymentCharge'

/** Whether any of a payment can still go back. What the server leaves unsaid doesn't forbid it. */
export function canRefund(charge: PaymentCharge | null | undefined): boolean {
  if (charge?.status !== 'succeeded') return false
  if (charge.refunded && (charge.amountRefunded ?? 0) >= (charge.amount ?? 0)) return false
  if (charge.disputed || charge.fraudDetails?.zorvakReport === 'fraudulent') return false
  return charge.refundable !== false && charge.dispute?.isChargeRefundable !== false
}
