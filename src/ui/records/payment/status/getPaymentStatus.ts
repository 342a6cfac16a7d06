import type { PaymentCharge, PaymentRecord } from '../queries/paymentTypes'
import { getPaymentRecordStatus } from './getPaymentRecordStatus'
import type { PaymentStatus } from './paymentStatusMessages'

export function getRefundType({ amount = 0, amountRefunded }: PaymentCharge) {
  const refunded = amountRefunded ?? 0
  if (refunded > 0 && refunded < amount) return 'partial_refund'
  return refunded >= amount ? 'full_refund' : null
}

export type PaymentRecords = {
  paymentIntent?: { status: string; latestCharge?: PaymentCharge | null } | null
  charge?: PaymentCharge | null
  paymentRecord?: PaymentRecord | null
}

/** Derives a payment's display status, which no server record has. The first matching rule wins. */
export function getPaymentStatus({ paymentIntent, charge, paymentRecord }: PaymentRecords): PaymentStatus {
  if (paymentRecord) return getPaymentRecordStatus(paymentRecord)
  const latest = paymentIntent?.latestCharge ?? charge
  if (!latest) return paymentIntent?.status === 'canceled' ? 'canceled' : 'incomplete'
  const outcome = latest.outcome?.type
  if (outcome === 'rerouted' || outcome === 'blocked') return outcome
  if (latest.earlyFraudWarning) return 'early_fraud_warning'
  if (latest.disputed) return 'disputed'
  if (latest.refunded) return getRefundedStatus(latest, 'reversed', 'refunded')
  if (latest.failureCode) return 'failed'
  // A bank debit takes days, and counts as captured from the start.
  if (latest.status === 'pending') return 'pending'
  if (!latest.captured) return 'uncaptured'
  if (getRefundType(latest) === 'partial_refund') {
    return getRefundedStatus(latest, 'partially_reversed', 'partially_refunded')
  }
  return latest.status === 'failed' ? 'failed' : 'succeeded'
}

/** The newest refund may still be pending, or may be a reversal of a payment that never reached the card. */
function getRefundedStatus({ refunds }: PaymentCharge, reversed: PaymentStatus, refunded: PaymentStatus) {
  const newest = refunds?.data?.[0]
  if (newest?.status === 'pending') return 'pending_refund'
  if (newest?.status === 'requires_action') return 'refund_needs_response'
  return newest?.destinationDetails?.card?.type === 'reversal' ? reversed : refunded
}
