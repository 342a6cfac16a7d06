import { type Payment, refundedOf } from './ledger'

/** How a payment stands, by the name that lists and searches carry. */
export function displayStatusOf(payment: Payment): string {
  if (payment.dispute) return 'disputed'
  if (payment.status === 'failed' && payment.risk === 'highest') return 'blocked'
  const refunded = refundedOf(payment)
  if (refunded > 0) return refunded < payment.amount ? 'partial_refund' : 'refunded'
  return payment.status
}

/** The names by which lists are narrowed are a vocabulary of their own. */
export function isInFilter(payment: Payment, filter: string): boolean {
  const status = displayStatusOf(payment)
  switch (filter) {
    case 'successful':
      return status === 'succeeded'
    case 'partially_refunded':
      return status === 'partial_refund'
    case 'dispute_needs_response':
      return payment.dispute?.status === 'needs_response'
    case 'dispute_under_review':
      return payment.dispute?.status === 'under_review'
    case 'won':
    case 'lost':
      return payment.dispute?.status === filter
    default:
      return status === filter
  }
}
