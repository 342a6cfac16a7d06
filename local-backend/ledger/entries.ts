import type { PaymentMethod } from './customers'

/** Where the money in the payments balance came from. A manual payout draws on one of the two. */
export type SourceType = 'card' | 'bank_account'

/** One of the business's own balances. */
export type OwnSide =
  | { kind: 'payments'; sourceType: SourceType }
  | { kind: 'financial_account'; id: string }
  | { kind: 'vault' }
  /** Set aside for refunds and disputes. */
  | { kind: 'prefunding' }

/** Someone else. `id` names the bank account, card, recipient or customer, where the backend has a record of it. */
export type OutsideSide = {
  kind: 'outside'
  party: 'customer' | 'bank_account' | 'card' | 'recipient' | 'merchant' | 'wallet' | 'platform'
  id?: string
  /** A recipient of the business as they were at the time. */
  contact?: {
    name: string
    email?: string
    bank?: { name: string; last4: string }
    payoutMethod: string
  }
}

export type Side = OwnSide | OutsideSide

export const cardPayments: OwnSide = { kind: 'payments', sourceType: 'card' }
export const bankPayments: OwnSide = { kind: 'payments', sourceType: 'bank_account' }
export const prefunding: OwnSide = { kind: 'prefunding' }
export const financialAccount = (id: string): OwnSide => ({ kind: 'financial_account', id })
export const outside = (party: OutsideSide['party'], id?: string): OutsideSide => ({
  kind: 'outside',
  party,
  id,
})

/**
 * Only `succeeded` and `pending` entries count in balances. A `succeeded` one is in transit until `availableOn`; a
 * `pending` one stays in transit until its status changes. `uncaptured` and `incomplete` are for payments.
 */
export type EntryStatus = 'succeeded' | 'pending' | 'failed' | 'canceled' | 'uncaptured' | 'incomplete'

/** Amounts are whole minor units and never negative: `from` and `to` give the direction. */
export type EntryFields = {
  readonly id: string
  readonly created: number
  /** Set it to `failed` or `canceled` to give the money back. */
  status: EntryStatus
  readonly from: Side
  readonly to: Side
  readonly amount: number
  readonly currency: string
  /** What arrives instead of `amount`, when `to` receives another currency. */
  readonly converted: { amount: number; currency: string } | null
  /** Taken from `from` on top of the amount. When `from` is outside, it is deducted from what arrives. */
  fee: number
  /** When the money arrives at `to`. It leaves `from` at once. */
  readonly availableOn: number
  /** The automatic payout whose amount includes this entry. */
  payoutId: string | null
  /** The entry that this one refers to, such as a refund's payment. */
  readonly parent: Entry | null
  /** The entries that have this one as their parent, last booked first. */
  readonly children: readonly Entry[]
}

/** What each type of entry holds in addition. A feature that needs more of an entry adds it here. */
export type EntryDetails = {
  payment: {
    chargeId: string
    /** Null for a guest, of whom only `payer` is known. */
    customerId: string | null
    /** Without a customer and an e-mail address there is no guest either: see `hasGuest`. */
    payer: { name: string; email: string | null }
    method: PaymentMethod
    description: string
    risk: 'normal' | 'elevated' | 'highest'
    declineCode: string | null
    /** How it was paid, if not with a card online. */
    kind?: 'card_present' | 'interac_present' | 'check_scan'
    /** Where a receipt was sent on request. */
    receiptEmail?: string
  }
  refund: { reason: string | null }
  /** Takes the disputed amount as soon as it opens. Winning books a `dispute_reversal`. */
  dispute: {
    reason: 'fraudulent' | 'product_not_received' | 'duplicate' | 'product_unacceptable'
    disputeStatus: 'needs_response' | 'under_review' | 'won' | 'lost'
    respondBy: number
  }
  dispute_reversal: object
  /** From the payments balance to a bank account, a debit card or a financial account. A withdrawal runs the other way. */
  payout: {
    automatic: boolean
    method: 'standard' | 'instant'
    description?: string | null
    metadata?: Record<string, string>
    /** Its transactions cannot be listed yet. */
    isReconciling?: boolean
  }
  /** Into the payments balance. */
  topup: object
  /** Between a financial account and another account of the business, here or at its bank. */
  transfer: object
  /** To a recipient: directly, by a link that they claim, or as a payout that was scheduled. */
  outbound_payment: { via?: 'link' | 'schedule'; description?: string | null }
  /** Paid by someone else into a financial account. */
  received_credit: object
  /** Taken by someone else from a financial account. */
  received_debit: object
  /** Gives back a received debit, which is its parent. */
  debit_dispute: object
  /** A correction by the platform, in either direction. */
  adjustment: object
  /** Interest. */
  earned_credit: object
  /** Charged by the platform for bank transfers; its refund has the sides swapped. */
  bankweave_fee: object
  /** Sales tax that is set aside before it reaches the payments balance. */
  tax_fund: object
  conversion: object
  /** A purchase with one of the business's cards; its refund has the sides swapped. */
  card_spend: {
    cardId: string
    /** For money that a won dispute brought back. */
    disputeId?: string
  }
}

export type EntryType = keyof EntryDetails

/** One movement of money. */
export type Entry<Type extends EntryType = EntryType> = {
  [One in Type]: { readonly type: One } & EntryFields & EntryDetails[One]
}[Type]

export type Payment = Entry<'payment'>
export type Refund = Entry<'refund'>
export type Dispute = Entry<'dispute'>
export type Payout = Entry<'payout'>

export const countsInBalances = ({ status }: Entry) => status === 'succeeded' || status === 'pending'

export const hasArrived = ({ status, availableOn }: Entry, now: number) =>
  status === 'succeeded' && availableOn <= now

/** A conversion changes one balance twice, so each of its halves has an id of its own. */
export const idOfHalf = ({ id, type }: Entry, direction: 'debit' | 'credit') =>
  // The app tells the halves apart by these prefixes.
  type === 'conversion' ? id.replace('cnvr_', direction === 'debit' ? 'cnvrd_' : 'cnvrc_') : id

/** What reaches `to`, before any fee. */
export const receivedOf = (entry: Pick<EntryFields, 'amount' | 'currency' | 'converted'>) =>
  entry.converted ?? entry

/** As the API shows it: a withdrawal is a payout below zero. */
export const payoutAmountOf = ({ from, amount }: Payout) => (from.kind === 'outside' ? -amount : amount)

export function payoutStatusOf(payout: Payout, now: number): string {
  if (payout.status !== 'succeeded') return payout.status
  return hasArrived(payout, now) ? 'paid' : 'in_transit'
}
