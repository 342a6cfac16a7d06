import { startOfUtcDay } from '../calendar'
import { type Balance, balanceOf, accountBalancesOf, paymentsBalancesOf } from './balances'
import { cardPayments, financialAccount, type OwnSide } from './entries'
import { entriesOf, type Ledger } from './ledger'

export const conversionFeeBasisPoints = 50
/** In minor units of the source. */
export const minimumConversion = 100
const conversionsPerDay = 25
const valueAddedTax = 0.19
const convertibleCurrencies = ['usd', 'eur', 'gbp']

/** What a conversion costs on top of its amount, in the same currency. */
export function conversionCostOf({ country }: { country: string }, amount: number) {
  const fee = Math.round(amount * (conversionFeeBasisPoints / 10_000))
  return { fee, tax: country === 'US' ? 0 : Math.round(fee * valueAddedTax) }
}

/** The days are UTC. */
export const conversionsLeftOf = (ledger: Ledger, now: number) =>
  conversionsPerDay -
  entriesOf(ledger, 'conversion').filter(({ created }) => created >= startOfUtcDay(now)).length

/** A balance whose currencies can be converted into one another. */
export type ConvertibleBalance = {
  side: OwnSide
  /** Null for the payments balance. */
  accountId: string | null
  /** What can be converted of each currency. */
  available: Map<string, number>
}

/** Of the payments balance only what came from cards can be converted. */
export function convertibleBalancesOf(ledger: Ledger, now: number): ConvertibleBalance[] {
  const availableOf = (held: Balance[]) =>
    new Map(
      held
        .filter(({ currency }) => convertibleCurrencies.includes(currency))
        .map(({ currency, available }) => [currency, Math.max(0, available)]),
    )
  const fromCards = paymentsBalancesOf(ledger, now).map(({ currency }) =>
    balanceOf(ledger, cardPayments, currency, now),
  )
  const accounts = ledger.financialAccounts.filter(
    ({ kind, status }) => kind === 'storage' && status === 'open',
  )
  return [
    { side: cardPayments, accountId: null, available: availableOf(fromCards) },
    ...accounts.map((account) => ({
      side: financialAccount(account.id),
      accountId: account.id,
      available: availableOf(accountBalancesOf(ledger, account, now)),
    })),
  ]
}
