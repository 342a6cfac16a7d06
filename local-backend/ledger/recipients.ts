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

/** The countries where someone can be paid, by the currency that arrives. */
const countries: Record<string, string> = {
  usd: 'US EC HK PA SV',
  eur: 'AT BE BG CH CY CZ DE DK EE ES FI FR GR HR HU IE IS IT LI LT LU LV MC MT NL NO PL PT RO SE SI SK',
  gbp: 'GB',
  aed: 'AE',
  aud: 'AU',
  cad: 'CA',
  ils: 'IL',
  inr: 'IN',
  jpy: 'JP',
  kes: 'KE',
  mxn: 'MX',
  myr: 'MY',
  nzd: 'NZ',
  php: 'PH',
  sgd: 'SG',
  thb: 'TH',
  try: 'TR',
  zar: 'ZA',
}

const findCurrency = (country: string) =>
  Object.keys(countries).find((currency) => countries[currency]?.split(' ').includes(country))

export const currencyIn = (country: string) => findCurrency(country) ?? 'usd'

/** The ways in which someone in this country can be paid. */
export function featuresIn(country: string): string[] {
  const currency = findCurrency(country)
  if (country === 'US') return ['bank_accounts_local', 'bank_accounts_wire', 'cards']
  if (currency === 'usd') return ['bank_accounts_wire']
  return currency ? ['bank_accounts_local', 'bank_accounts_wire'] : []
}

/** The bank networks that reach an account there, as a payout method names them. */
export const schemesIn = (country: string) =>
  featuresIn(country).flatMap((feature) =>
    feature.startsWith('bank_accounts_') ? [feature.replace('bank_accounts_', '')] : [],
  )
