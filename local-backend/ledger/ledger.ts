/** What happened in one business in one mode (live or test), in the business's own words. Amounts are minor units. */
export type Ledger = {
  currency: string
  timeZone: string
  customers: Customer[]
  /** Newest first, as every list shows them. */
  payments: Payment[]
  payouts: Payout[]
  /** Refunded from payments that had left for the bank already: the balance pays for it. */
  owed: number
  /** What single features keep beside this: see `stateOf`. */
  extra: Map<string, unknown>
}

export type Customer = {
  id: string
  created: number
  name: string
  email: string
  phone: string | null
  address: { line1: string; city: string; state: string; postalCode: string; country: string }
  methods: PaymentMethod[]
}

export type PaymentMethod = {
  id: string
  brand: 'visa' | 'mastercard' | 'amex' | 'discover'
  last4: string
  expMonth: number
  expYear: number
  funding: 'credit' | 'debit'
  country: string
  fingerprint: string
  wallet: 'apple_pay' | 'google_pay' | null
}

export type PaymentStatus = 'succeeded' | 'failed' | 'canceled' | 'uncaptured' | 'incomplete'

export type Payment = {
  id: string
  chargeId: string
  created: number
  amount: number
  currency: string
  status: PaymentStatus
  /** Null for someone who paid as a guest; then `payer` is all that is known. */
  customerId: string | null
  payer: { name: string; email: string }
  method: PaymentMethod
  description: string
  risk: 'normal' | 'elevated' | 'highest'
  declineCode: string | null
  fee: number
  refunds: Refund[]
  dispute: Dispute | null
  /** The payout that carried this money to the bank, once there is one. */
  payoutId: string | null
}

export type Refund = {
  id: string
  created: number
  amount: number
  reason: string | null
  status: 'succeeded' | 'pending' | 'failed'
}

export type DisputeStatus = 'needs_response' | 'under_review' | 'won' | 'lost'

export type Dispute = {
  id: string
  created: number
  amount: number
  reason: 'fraudulent' | 'product_not_received' | 'duplicate' | 'product_unacceptable'
  status: DisputeStatus
  respondBy: number
}

export type Payout = {
  id: string
  created: number
  arrival: number
  amount: number
  currency: string
  status: 'paid' | 'in_transit' | 'pending' | 'failed'
  automatic: boolean
}

/** A feature's own part of the ledger, made when it is first asked for and kept from then on. */
export function stateOf<State>(ledger: Ledger, name: string, create: (ledger: Ledger) => State): State {
  if (!ledger.extra.has(name)) ledger.extra.set(name, create(ledger))
  return ledger.extra.get(name) as State
}

export const refundedOf = (payment: Payment) =>
  payment.refunds.reduce((sum, refund) => (refund.status === 'failed' ? sum : sum + refund.amount), 0)

/** What a payment leaves in the balance after fees, refunds and a lost or open dispute. */
export function netOf(payment: Payment): number {
  if (payment.status !== 'succeeded') return 0
  const disputed = payment.dispute && payment.dispute.status !== 'won' ? payment.dispute.amount : 0
  return payment.amount - payment.fee - refundedOf(payment) - disputed
}

/** Money that reached the account but no payout yet; it becomes available two days after the payment. */
export function balanceOf(ledger: Ledger, now: number): { available: number; pending: number } {
  const unpaid = ledger.payments.filter((payment) => payment.payoutId === null)
  const sum = (payments: Payment[]) => payments.reduce((total, payment) => total + netOf(payment), 0)
  const settled = (payment: Payment) => now - payment.created >= settlingTime
  return {
    available: sum(unpaid.filter(settled)) - ledger.owed,
    pending: sum(unpaid.filter((payment) => !settled(payment))),
  }
}

export const day = 86_400
export const settlingTime = 2 * day
