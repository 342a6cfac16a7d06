/*
 * Picks the account that has a payments balance split by funds type, and returns its id with a
 * function that breaks that balance down for one currency.
 */
import { type BalanceBreakdown, sumFundsByType, type V2Account } from '../accounts/sumFundsByType'

export type PaymentsAccount = {
  id: string
  breakdownIn: (currency: string) => BalanceBreakdown | undefined
}

/** Finds the account that holds the payments balance. Throws if there is more than one. */
export function findPaymentsAccount(accounts: readonly V2Account[]): PaymentsAccount | undefined {
  const [found, second] = accounts.flatMap(({ id, payments }) =>
    payments?.balanceByFundsType ? { id, funds: payments.balanceByFundsType } : [],
  )
  if (second) throw new Error('Multiple Vellast financial accounts found')
  if (!found) return undefined
  const { id, funds } = found
  const entries = [...(funds.paymentProcessing?.available ?? []), ...(funds.storedValue?.available ?? [])]
  // Currencies found in neither list give undefined, so callers can tell "no breakdown" from a
  // breakdown of zeros.
  const known = new Set(entries.map(({ value }) => value.currency))
  return {
    id,
    breakdownIn: (currency) => (known.has(currency) ? sumFundsByType(funds, currency) : undefined),
  }
}
