import type { OutsideSide } from './entries'
import { type Ledger, stateOf } from './ledger'

/** Someone whom the business pays. Their account belongs to this business alone. */
export type Recipient = {
  id: string
  created: number
  name: string | null
  email: string | null
  country: string
  kind: 'company' | 'individual'
  /** A company's registered name. */
  legalName: string | null
  person: { givenName: string; surname: string } | null
  address: { line1: string; city: string; state?: string; postalCode?: string } | null
  phone: string | null
  /** How the business wants to pay them: see `featuresIn`. */
  requested: readonly string[]
  /** What the platform still has to know before they can be paid. */
  due: string[]
  /** The first one is the default. */
  methods: PayoutMethod[]
}

export type PayoutMethod = {
  id: string
  created: number
  country: string
  currency: string
  last4: string
  /** It can no longer be paid to. */
  isClosed?: boolean
} & (
  | { kind: 'bank_account'; bank: string; routingNumber: string | null; schemes: readonly string[] }
  | { kind: 'card'; brand: string; expMonth: number; expYear: number }
)

export const recipientsOf = (ledger: Ledger): Recipient[] => stateOf(ledger, 'recipients', () => [])

export const findRecipient = (ledger: Ledger, wanted: string | null | undefined): Recipient | undefined =>
  recipientsOf(ledger).find(({ id }) => id === wanted)

/** Those that can be paid to come first. */
export const payoutMethodsOf = ({ methods }: Recipient): PayoutMethod[] => [
  ...methods.filter(({ isClosed }) => !isClosed),
  ...methods.filter(({ isClosed }) => isClosed),
]

/** The recipient as an entry names them. */
export function recipientSide({ id, name, email }: Recipient, method: PayoutMethod): OutsideSide {
  const bank = method.kind === 'bank_account' ? { name: method.bank, last4: method.last4 } : undefined
  const contact = { name: name ?? email ?? id, email: email ?? undefined, bank, payoutMethod: method.id }
  return { kind: 'outside', party: 'recipient', id, contact }
}

const currencies: Record<string, string> = {
  US: 'usd',
  GB: 'gbp',
  AU: 'aud',
  CA: 'cad',
  JP: 'jpy',
  CH: 'chf',
  MX: 'mxn',
  IN: 'inr',
}
const euroCountries = 'AT BE BG HR CY EE FI FR DE GR IE IT LV LT LU MT NL PT SK SI ES'.split(' ')

export const currencyIn = (country: string) =>
  currencies[country] ?? (euroCountries.includes(country) ? 'eur' : 'usd')

const unreachable = 'BO CU IR KP RU SY'.split(' ')

/** The ways in which someone in this country can be paid. */
export function featuresIn(country: string): string[] {
  if (unreachable.includes(country)) return []
  if (country === 'US') return ['bank_accounts_local', 'bank_accounts_wire', 'cards']
  const hasLocalTransfers = country in currencies || euroCountries.includes(country)
  return [...(hasLocalTransfers ? ['bank_accounts_local'] : []), 'bank_accounts_wire']
}

/** The bank networks that reach an account there, as a payout method names them. */
export const schemesIn = (country: string) =>
  featuresIn(country).flatMap((feature) =>
    feature.startsWith('bank_accounts_') ? [feature.replace('bank_accounts_', '')] : [],
  )
