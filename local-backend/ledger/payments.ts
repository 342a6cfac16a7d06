import { netOf } from './balances'
import type { Customer } from './customers'
import { countsInBalances, type Dispute, type Payment, receivedOf, type Refund } from './entries'
import { book, type Booking, entriesOf, type Ledger } from './ledger'

/** Newest first. */
export const refundsOf = ({ children }: Payment): Refund[] =>
  children.filter((entry) => entry.type === 'refund')

export const disputeOf = ({ children }: Payment): Dispute | undefined =>
  children.find((entry) => entry.type === 'dispute')

/** In the payment's currency. */
export const refundedOf = (payment: Payment) =>
  refundsOf(payment)
    .filter(countsInBalances)
    .reduce((sum, refund) => sum + receivedOf(refund).amount, 0)

/** What is left of a payment after its fee, its refunds and a dispute that was not won. */
export const netOfPayment = (payment: Payment) => netOf([payment, ...payment.children])

/** What a payment costs the business, in the currency in which it arrives. */
export const feeOfPayment = (amount: number) => Math.round(amount * 0.029) + 30

export const isRefundable = (payment: Payment) =>
  payment.status === 'succeeded' && !disputeOf(payment) && refundedOf(payment) < payment.amount

type RefundOptions = Pick<Booking<'refund'>, 'amount' | 'reason' | 'id' | 'created'>

/** `amount` is in the payment's currency. The caller checks that this much can be refunded. */
export function bookRefund(ledger: Ledger, payment: Payment, options: RefundOptions): Refund {
  const { from, to, currency, converted } = payment
  const refund = { type: 'refund', parent: payment, from: to, to: from, currency, ...options } as const
  if (!converted) return book(ledger, refund)
  // At the payment's rate. Rounding the running total makes the parts add up to what arrived.
  const settled = (amount: number) => Math.round((amount * converted.amount) / payment.amount)
  const before = refundedOf(payment)
  return book(ledger, {
    ...refund,
    amount: settled(before + options.amount) - settled(before),
    currency: converted.currency,
    converted: { amount: options.amount, currency },
  })
}

// A list of customers needs this for every row. `entriesOf` returns a new list after each booking, which resets it.
const paymentsByCustomer = new WeakMap<readonly Payment[], Map<string | null, Payment[]>>()

/** Newest first. */
export function paymentsOfCustomer(ledger: Ledger, customerId: string): readonly Payment[] {
  const all = entriesOf(ledger, 'payment')
  let groups = paymentsByCustomer.get(all)
  if (!groups) {
    paymentsByCustomer.set(all, (groups = new Map()))
    for (const payment of all) {
      const group = groups.get(payment.customerId)
      if (group) group.push(payment)
      else groups.set(payment.customerId, [payment])
    }
  }
  return groups.get(customerId) ?? []
}

export function assignCustomer(ledger: Ledger, payment: Payment, customer: Customer): void {
  payment.customerId = customer.id
  payment.payer = customer
  paymentsByCustomer.delete(entriesOf(ledger, 'payment'))
}

/** Whether the payer counts as a guest customer. A name on a card is not enough for that. */
export const hasGuest = ({ customerId, payer }: Payment) => !customerId && payer.email !== null

export const isHighRisk = ({ risk }: Payment) => risk !== 'normal'

/** The `display_status` of lists and search results. */
export function displayStatusOf(payment: Payment): string {
  if (disputeOf(payment)) return 'disputed'
  if (payment.status === 'failed' && payment.risk === 'highest') return 'blocked'
  const refunded = refundedOf(payment)
  if (refunded > 0) return refunded < payment.amount ? 'partial_refund' : 'refunded'
  return payment.status
}

/** The list's status filter uses other names than `display_status`. */
export function isInFilter(payment: Payment, filter: string): boolean {
  const status = displayStatusOf(payment)
  switch (filter) {
    case 'successful':
      return status === 'succeeded'
    case 'partially_refunded':
      return status === 'partial_refund'
    case 'dispute_needs_response':
      return disputeOf(payment)?.disputeStatus === 'needs_response'
    case 'dispute_under_review':
      return disputeOf(payment)?.disputeStatus === 'under_review'
    case 'won':
    case 'lost':
      return disputeOf(payment)?.disputeStatus === filter
    default:
      return status === filter
  }
}
