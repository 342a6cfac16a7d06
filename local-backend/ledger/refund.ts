import { type Ledger, type Payment, type Refund, refundedOf } from './ledger'

let refunds = 0

/** Gives money back, now. Whether it may be is for the caller to say. */
export function refund(ledger: Ledger, payment: Payment, amount: number, reason: string | null): Refund {
  const made: Refund = {
    id: `re_new${++refunds}`,
    created: Math.floor(Date.now() / 1000),
    amount,
    reason,
    status: 'succeeded',
  }
  payment.refunds.unshift(made)
  if (payment.payoutId) ledger.owed += amount
  return made
}

export const isRefundable = (payment: Payment) =>
  payment.status === 'succeeded' && !payment.dispute && refundedOf(payment) < payment.amount
