import { startOfUtcDay } from '../calendar'
import { countsInBalances, type Entry, hasArrived, type OwnSide, receivedOf, type Side } from './entries'
import type { FinancialAccount } from './financialAccounts'
import type { Ledger } from './ledger'

/** Selects balances by side. Without `sourceType` it is the whole payments balance; without `id`, every account. */
export type BalanceFilter = Pick<OwnSide, 'kind'> & Partial<OwnSide>

/** An entry as one balance sees it. `amount` includes the fee, and is negative for a debit. */
export type Movement = {
  entry: Entry
  side: OwnSide
  direction: 'debit' | 'credit'
  amount: number
  currency: string
}

function matches(side: Side, filter: BalanceFilter): side is OwnSide {
  if (side.kind === 'payments' && filter.kind === 'payments') {
    return (filter.sourceType ?? side.sourceType) === side.sourceType
  }
  if (side.kind === 'financial_account' && filter.kind === 'financial_account') {
    return (filter.id ?? side.id) === side.id
  }
  return side.kind === filter.kind
}

function forEachMovement(
  entries: readonly Entry[],
  filter: BalanceFilter,
  visit: (movement: Movement) => void,
) {
  for (const entry of entries) {
    const { from, to, fee } = entry
    if (matches(from, filter)) {
      visit({
        entry,
        side: from,
        direction: 'debit',
        amount: -(entry.amount + fee),
        currency: entry.currency,
      })
    }
    if (matches(to, filter)) {
      const { amount, currency } = receivedOf(entry)
      visit({
        entry,
        side: to,
        direction: 'credit',
        amount: from.kind === 'outside' ? amount - fee : amount,
        currency,
      })
    }
  }
}

/** What these entries do to a balance, in their order. Failed and canceled ones are included. */
export function movementsIn(entries: readonly Entry[], filter: BalanceFilter): Movement[] {
  const movements: Movement[] = []
  forEachMovement(entries, filter, (movement) => movements.push(movement))
  return movements
}

/** A balance's activity, newest first, failed and canceled entries included. */
export const movementsOf = ({ entries }: Ledger, filter: BalanceFilter): Movement[] =>
  movementsIn(entries, filter).reverse()

/** What these entries add to the payments balance once they have arrived. They must all settle in one currency. */
export function netOf(entries: readonly Entry[]): number {
  let net = 0
  forEachMovement(entries, { kind: 'payments' }, ({ entry, amount }) => {
    if (countsInBalances(entry)) net += amount
  })
  return net
}

export type Balance = {
  currency: string
  available: number
  /** In transit to this balance, not yet in `available`. */
  incoming: number
  /** `incoming` by the UTC day on which it arrives. */
  incomingByDay: Map<number, number>
  /** In transit from this balance, already taken from `available`. */
  outgoing: number
}

const emptyBalance = (currency: string): Balance => ({
  currency,
  available: 0,
  incoming: 0,
  incomingByDay: new Map(),
  outgoing: 0,
})

/** A balance in every currency that has moved through it. */
function balancesByCurrency({ entries }: Ledger, filter: BalanceFilter, now: number): Map<string, Balance> {
  const balances = new Map<string, Balance>()
  forEachMovement(entries, filter, ({ entry, direction, amount, currency }) => {
    if (!countsInBalances(entry)) return
    let balance = balances.get(currency)
    if (!balance) balances.set(currency, (balance = emptyBalance(currency)))
    if (hasArrived(entry, now)) {
      balance.available += amount
    } else if (direction === 'debit') {
      balance.available += amount
      balance.outgoing -= amount
    } else {
      const date = startOfUtcDay(entry.availableOn)
      balance.incoming += amount
      balance.incomingByDay.set(date, (balance.incomingByDay.get(date) ?? 0) + amount)
    }
  })
  return balances
}

export const balanceOf = (ledger: Ledger, filter: BalanceFilter, currency: string, now: number): Balance =>
  balancesByCurrency(ledger, filter, now).get(currency) ?? emptyBalance(currency)

/** The payments balance in each of its currencies, the business's own first. */
export function paymentsBalancesOf(ledger: Ledger, now: number): Balance[] {
  const balances = balancesByCurrency(ledger, { kind: 'payments' }, now)
  const currencies = new Set([ledger.currency, ...balances.keys()])
  return [...currencies].map((currency) => balances.get(currency) ?? emptyBalance(currency))
}

/** A financial account's balance in each currency that it holds. */
export function accountBalancesOf(ledger: Ledger, account: FinancialAccount, now: number): Balance[] {
  if (account.kind === 'payments') return paymentsBalancesOf(ledger, now)
  const balances = balancesByCurrency(ledger, { kind: 'financial_account', id: account.id }, now)
  return account.currencies.map((currency) => balances.get(currency) ?? emptyBalance(currency))
}
