import { createRandom, seedOf } from '../seed/random'
import { balanceOf, day, type Ledger, stateOf } from './ledger'

/** What a business keeps with us beside its payments balance. Amounts are minor units. */
export type Treasury = { accounts: FinancialAccount[]; movements: Movement[] }

export type FinancialAccount = {
  id: string
  created: number
  name: string | null
  kind: 'storage' | 'savings' | 'payments'
  status: 'open' | 'pending' | 'closed'
  currencies: string[]
  addresses: FinancialAddress[]
}

export type Movement = {
  id: string
  accountId: string
  kind: 'inbound_transfer' | 'received_credit' | 'outbound_payment'
  created: number
  /** Below 0 when the money left. */
  amount: number
  currency: string
  /** Until then the money is on its way, in or out. */
  settles: number
}

/** Where an account receives money of one currency. */
export type FinancialAddress = {
  id: string
  /** What payers send, and what becomes of it in the account. */
  currency: string
  settlement: string
  network: string | null
  number: string
  /** It opens a moment after it was asked for; some never do. */
  opens: number
  fails: boolean
}

export const treasuryOf = (ledger: Ledger): Treasury => stateOf(ledger, 'treasury', openTreasury)

const now = () => Math.floor(Date.now() / 1000)

/** Only a business that has been trading in dollars for a while has accounts to hold money in. */
function openTreasury(ledger: Ledger): Treasury {
  const first = ledger.payments.at(-1)
  if (ledger.currency !== 'usd' || !first) return { accounts: [], movements: [] }
  const random = createRandom(seedOf(first.id))
  const open = (name: string | null, kind: FinancialAccount['kind'], currencies: string[]) => ({
    id: random.id('fa'),
    created: first.created + day * random.integer(1, 20),
    name,
    kind,
    status: 'open' as const,
    currencies,
    addresses: [],
  })
  const accounts = [
    open(null, 'payments', ['usd']),
    open('Operating account', 'storage', ['usd', 'eur', 'usdc']),
    open('Taxes', 'storage', ['usd']),
    open('Rainy days', 'savings', ['usd']),
  ]
  const movements: Movement[] = []
  const [, operating, taxes, savings] = accounts
  const move = (account: FinancialAccount | undefined, created: number, amount: number, currency: string) => {
    if (!account) return
    movements.push({
      id: random.id(amount > 0 ? 'ibt' : 'obp'),
      accountId: account.id,
      kind: amount > 0 ? 'inbound_transfer' : 'outbound_payment',
      created,
      amount,
      currency,
      settles: created + day,
    })
  }
  const end = now()
  for (let created = end - 180 * day; created < end; created += 15 * day) {
    const income = random.integer(900, 2400) * 100
    move(operating, created + 3600, income, 'usd')
    move(operating, created + 2 * day, -Math.round(income * 0.6) - random.integer(0, 99), 'usd')
    move(taxes, created + 2 * day, Math.round(income * 0.2), 'usd')
  }
  move(savings, end - 90 * day, 1_250_000, 'usd')
  move(operating, end - 40 * day, 184_050, 'eur')
  move(operating, end - 25 * day, 2_500_000_000, 'usdc')
  move(operating, end - 3600, 48_000, 'usd')
  movements.sort((a, b) => b.created - a.created)
  if (operating) {
    openAddress(operating, { currency: 'usd' }).opens = 0
    openAddress(operating, { currency: 'usdc', network: 'base' }).opens = 0
  }
  return { accounts, movements }
}

export type Holding = { currency: string; available: number; incoming: number; outgoing: number }

export function holdingsOf(ledger: Ledger, account: FinancialAccount): Holding[] {
  const time = now()
  if (account.kind === 'payments') {
    const { available, pending } = balanceOf(ledger, time)
    return [{ currency: ledger.currency, available, incoming: pending, outgoing: 0 }]
  }
  return account.currencies.map((currency) => {
    const own = treasuryOf(ledger).movements.filter(
      (move) => move.accountId === account.id && move.currency === currency,
    )
    const sum = (moves: Movement[]) => moves.reduce((total, { amount }) => total + amount, 0)
    const waiting = own.filter(({ settles }) => settles > time)
    const incoming = sum(waiting.filter(({ amount }) => amount > 0))
    return {
      currency,
      // Money on its way out is gone at once; money on its way in does not count yet.
      available: sum(own) - incoming,
      incoming,
      outgoing: -sum(waiting.filter(({ amount }) => amount < 0)),
    }
  })
}

/** Dollars for one unit of a currency, good enough for totals. */
const rates: Record<string, number> = { usd: 1, usdc: 1, ousd: 1, eur: 1.09, gbp: 1.27, cad: 0.73, aud: 0.66 }
const digits: Record<string, number> = { usdc: 6, ousd: 6 }

/** Cents of a dollar. */
export const inDollars = (amount: number, currency: string) =>
  Math.round((amount / 10 ** (digits[currency] ?? 2)) * (rates[currency] ?? 1) * 100)

type Wish = { currency: string; settlement?: string; network?: string | null }

/** Addresses in Canadian dollars are refused a moment later, Australian ones never open. */
export function openAddress(account: FinancialAccount, wish: Wish): FinancialAddress {
  const { currency, settlement = currency, network = null } = wish
  const random = createRandom(seedOf(`${account.id}${currency}${account.addresses.length}`))
  const address: FinancialAddress = {
    id: random.id('finaddr'),
    currency,
    settlement,
    network,
    number: network
      ? `0x${Array.from({ length: 40 }, () => random.integer(0, 15).toString(16)).join('')}`
      : String(random.integer(100_000_000, 999_999_999)),
    opens: currency === 'aud' ? Infinity : Date.now() + 3000,
    fails: currency === 'cad',
  }
  account.addresses.push(address)
  return address
}
