/*
 * Compares refunded with charged: 500 of 2000 is partial, 2000 full, 0 null.
 */
import type { PaymentCharge } from '../queries/PaymentCharge'

export function getRefundType({ amount = 0, amountRefunded }: PaymentCharge) {
  const refunded = amountRefunded ?? 0
  if (refunded > 0 && refunded < amount) return 'partial_refund'
  return refunded >= amount ? 'full_refund' : null
}
