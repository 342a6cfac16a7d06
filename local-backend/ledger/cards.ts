import { countsInBalances, type Entry } from './entries'
import { entriesOf, type Ledger, stateOf } from './ledger'

export type CardStatus = 'active' | 'inactive' | 'canceled' | 'lost' | 'stolen'

export type CardLimit = { amount: number; interval: string; categories: string[] }

/** At most one of the two lists of categories has entries. */
export type CardControls = { allowed: string[]; blocked: string[]; limits: CardLimit[] }

export const noControls = (): CardControls => ({ allowed: [], blocked: [], limits: [] })

export type Card = {
  id: string
  created: number
  brand: 'MasterCard' | 'Visa'
  type: 'virtual' | 'physical'
  number: string
  cvc: string
  pin: string
  status: CardStatus
  nickname: string | null
  cardholder: Cardholder
  programId: string
  /** The financial account that it spends from. */
  accountId: string
  controls: CardControls
  /** Null for a virtual card. Its dates can lie ahead. */
  shipping: { shippedAt: number; eta: number; deliveredAt: number } | null
  firstActivatedAt: number | null
  deactivatedForFraudAt: number | null
  canceledAt: number | null
  replacedBy: Card | null
}

/** The issuer's part of a card's number. */
export const numberStarts = { MasterCard: '55550099', Visa: '40000099' }

export type BillingAddress = {
  line1: string
  line2: string | null
  city: string
  state: string | null
  postalCode: string
  country: string
}

/** A sponsor bank whose terms cardholders accept. */
export type Sponsor = 'tolvin' | 'hvt' | 'fesk'

export type Cardholder = {
  id: string
  created: number
  type: 'individual' | 'company'
  name: string
  firstName: string | null
  lastName: string | null
  email: string | null
  phone: string | null
  dateOfBirth: { day: number; month: number; year: number } | null
  address: BillingAddress
  /** When the terms were accepted. */
  terms: Partial<Record<Sponsor, number>>
  controls: CardControls
}

export type CardProgram = {
  id: string
  name: string
  capability: string
  brand: Card['brand']
  sponsor: Sponsor | null
  limits: CardLimit[]
}

export type CardDispute = {
  id: string
  created: number
  /** The disputed purchase. */
  purchase: Entry<'card_spend'>
  status: 'unsubmitted' | 'submitted' | 'expired' | 'lost' | 'won'
  reason: string
  submitBefore: number
}

type CardBook = {
  /** Each newest first. */
  cards: Card[]
  cardholders: Cardholder[]
  disputes: CardDispute[]
  programs: CardProgram[]
}

export const cardBookOf = (ledger: Ledger): CardBook =>
  stateOf(ledger, 'cards', () => ({ cards: [], cardholders: [], disputes: [], programs: [] }))

export type CardSpend = Entry<'card_spend'>

/** A card's purchases, refunds and declined authorizations, newest first. */
export const spendingOf = (ledger: Ledger, card: Card): CardSpend[] =>
  entriesOf(ledger, 'card_spend').filter(({ cardId }) => cardId === card.id)

/** What the card has spent since `start`. Refunds are taken off. */
export function spentSince(spending: readonly CardSpend[], start: number): number {
  const sum = spending
    .filter((entry) => entry.created >= start && countsInBalances(entry))
    .reduce((total, { from, amount }) => total + (from.kind === 'outside' ? -amount : amount), 0)
  return Math.max(0, sum)
}

/** Declined: the money never moved, so only the authorization exists. */
export const isDeclined = (entry: Entry): boolean => entry.type === 'card_spend' && entry.status === 'failed'

/** A purchase and the authorization before it share the rest of their ids. */
export const authorizationIdOf = (transactionId: string) => transactionId.replace(/^ipi_/, 'iauth_')
