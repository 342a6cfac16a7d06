/*
 * Flattens the aggregated balance query into one state for the whole business, its payments
 * balance and its accounts. Error, first load and missing currency are checked in that order
 * before amounts are mapped.
 */
import type { MoneyAmount } from './MoneyAmount'
import useMoneyManagementAggregatedBalanceQuery from './useMoneyManagementAggregatedBalanceQuery'

export type TotalBalanceState = {
  isLoading: boolean
  error: Error | null
  /** Everything the business holds. */
  combined: MoneyAmount | null
  /** Null for a business without a payments balance. */
  payments: MoneyAmount | null
  financialAccounts: (MoneyAmount & { id: string })[]
}

const nothing: TotalBalanceState = {
  isLoading: false,
  error: null,
  combined: null,
  payments: null,
  financialAccounts: [],
}

/** An error hides earlier data: a total that may be stale is worse than none. */
export function useMoneyManagementTotalBalance(): TotalBalanceState {
  const { data, loading, error } = useMoneyManagementAggregatedBalanceQuery({
    notifyOnNetworkStatusChange: true,
    component: 'useMoneyManagementTotalBalance',
  })
  const summary = data?.v1MoneyManagementBalanceSummary?.data
  if (error) return { ...nothing, error }
  // A refetch with data at hand does not count as loading, so the amounts stay visible.
  if (loading && !summary) return { ...nothing, isLoading: true }
  // The combined and payments amounts carry no currency of their own and mean nothing without this
  // one.
  if (!summary?.targetCurrency) return { ...nothing, error: new Error('No balance data available') }

  const { targetCurrency: currency, paymentsBalanceSummary, financialAccounts } = summary
  // Accounts keep their own currency, and a null list becomes empty.
  return {
    ...nothing,
    combined: { value: summary.totalAggregatedAvailable, currency },
    payments: paymentsBalanceSummary && { value: paymentsBalanceSummary.aggregatedAvailable, currency },
    financialAccounts: (financialAccounts ?? []).map(({ id, aggregatedAvailable }) => ({
      id,
      value: aggregatedAvailable.value,
      currency: aggregatedAvailable.currency,
    })),
  }
}
