/*
 * Answers what a conversion balance allows: whether it has enough currencies, money and allowance
 * left, and how much can go into a given currency. Small tests look at one balance;
 * `matchBalanceSummary` picks the balances that a mode names and applies such a test to them. The
 * `use` functions only bind one test to that call and hold no state.
 */
import { lookUp } from '@/utils/lookUp'

type ByCurrency<Value> = Readonly<Record<string, Value>>

/** A balance that can be converted. Amounts are in minor units of the source currency. */
export type ConversionBalanceSummary = {
  type: string
  /** "nil" for the payments balance; null for a financial account. */
  balanceType: string | null
  financialAccount: string | null
  sourceCurrencies: readonly string[]
  destinationCurrencies: readonly string[]
  sourceToDestinationCurrencies: ByCurrency<readonly string[]>
  minimumSourceAmounts: ByCurrency<number>
  availableBalances: ByCurrency<number>
  /** How many conversions are left today; null without a limit. */
  remainingTradeLimit: number | null
  /** By source, then destination; null without a limit. */
  remainingDestinationVolumeLimit: ByCurrency<ByCurrency<number>> | null
}

type Balance = ConversionBalanceSummary
type Balances = readonly Balance[]

export function hasReachedCurrencyConversionLimit({
  remainingTradeLimit,
  remainingDestinationVolumeLimit,
}: Balance): boolean {
  // Null means no limit on the count, so it must not be compared as a number; a count of 0 is
  // already the limit.
  if (remainingTradeLimit !== null && remainingTradeLimit <= 0) return true
  const sources = Object.values(remainingDestinationVolumeLimit ?? {})
  // One pair with volume left is enough to go on: { usd: { eur: 0, gbp: 500 } } is not at the
  // limit, { usd: { eur: 0 } } is. A null limit became an empty object above, and the length check
  // keeps `every` from calling that reached.
  return sources.length > 0 && sources.flatMap(Object.values<number>).every((amount) => amount <= 0)
}

/**
 * Counts distinct codes over both lists, so a currency on both sides counts once: usd to usd and
 * eur gives 2, usd to usd gives 1.
 */
export const hasAvailableCurrencies = (
  { sourceCurrencies, destinationCurrencies }: Balance,
  minimum = 2,
): boolean => new Set([...sourceCurrencies, ...destinationCurrencies]).size >= minimum

/**
 * A source currency without an entry counts as zero, and one positive amount is enough. The
 * minimum source amounts play no part here.
 */
export const hasAvailableFunds = ({ sourceCurrencies, availableBalances }: Balance): boolean =>
  sourceCurrencies.some((currency) => (lookUp(availableBalances, currency) ?? 0) > 0)

export type BalanceMatchMode =
  | 'some'
  | 'every'
  | 'some_financial_accounts'
  | 'every_financial_account'
  | 'financial_account'
  | 'balance_type'

/** Whether the balances that the mode names pass the test. */
export function matchBalanceSummary(
  mode: BalanceMatchMode,
  balances: Balances,
  test: (balance: Balance) => boolean,
  financialAccountId?: string,
): boolean {
  const financialAccounts = () => balances.filter(({ type }) => type === 'financial_account')
  // A balance that was not found fails the test, whatever the test is.
  const passes = (balance: Balance | undefined) => balance !== undefined && test(balance)
  switch (mode) {
    case 'some':
      return balances.some(test)
    case 'every':
      // An empty list gives true here, unlike the mode for every financial account below.
      return balances.every(test)
    case 'some_financial_accounts':
      return financialAccounts().some(test)
    case 'every_financial_account':
      // `every` is true for an empty list, so the length check makes "no financial accounts" a
      // failure.
      return financialAccounts().length > 0 && financialAccounts().every(test)
    case 'financial_account':
      // The comparison is strict, so a missing id does not match a balance whose
      // `financialAccount` is null.
      return passes(balances.find(({ financialAccount }) => financialAccount === financialAccountId))
    case 'balance_type':
      return passes(balances.find(({ balanceType }) => balanceType === 'nil'))
    default:
      return false
  }
}

export const useReachCurrencyConversionLimit = (
  mode: BalanceMatchMode,
  balances: Balances,
  financialAccountId?: string,
): boolean => matchBalanceSummary(mode, balances, hasReachedCurrencyConversionLimit, financialAccountId)

/** `allowSingleCurrency` is for financial accounts that can still add a currency. */
export const useHasConvertibleCurrencies = (
  mode: BalanceMatchMode,
  balances: Balances,
  financialAccountId?: string,
  allowSingleCurrency = false,
): boolean =>
  matchBalanceSummary(
    mode,
    balances,
    (balance) =>
      hasAvailableCurrencies(balance, allowSingleCurrency && balance.type === 'financial_account' ? 1 : 2),
    financialAccountId,
  )

export const useHasAvailableFundsForConversion = (
  mode: BalanceMatchMode,
  balances: Balances,
  financialAccountId?: string,
): boolean => matchBalanceSummary(mode, balances, hasAvailableFunds, financialAccountId)

type Selector =
  { type: 'financial_account'; financialAccount: string } | { type: 'balance_type'; balanceType: string }

export const findAvailableBalanceForCurrencyConversion = (
  balances: Balances,
  selector: Selector,
): Balance | undefined =>
  balances.find(
    (balance) =>
      balance.type === selector.type &&
      (selector.type === 'financial_account'
        ? balance.financialAccount === selector.financialAccount
        : balance.balanceType === selector.balanceType),
  )

/** What may be converted now, within today's limit for the pair. */
export function getAvailableBalanceForCurrencyConversion(
  balance: Balance | undefined,
  sourceCurrency: string | undefined,
  destinationCurrency?: string,
): number {
  // A missing balance or currency gives 0, so callers get a number even before the balances are
  // there.
  const available = lookUp(balance?.availableBalances ?? {}, sourceCurrency) ?? 0
  const volumes = lookUp(balance?.remainingDestinationVolumeLimit ?? {}, sourceCurrency) ?? {}
  // Without a limit for the pair, Infinity leaves the available amount as it is: 5000 with 3000
  // left today gives 3000, with no limit 5000.
  return Math.min(available, lookUp(volumes, destinationCurrency) ?? Infinity)
}
