import { useStable } from '@/utils/useStable'
import type { ConversionBalanceSummary } from './conversionBalances'
import useRetrieveAvailableBalancesForCurrencyConversionQuery from './useRetrieveAvailableBalancesForCurrencyConversionQuery'

export type AvailableBalancesResult = {
  balances: readonly ConversionBalanceSummary[]
  /** Whether the payments balance can be converted. */
  v1Enabled: boolean
  /** Whether financial accounts can be. */
  v2Enabled: boolean
  previouslyUsed: boolean
  loading: boolean
  hasError: boolean
}

const none = { balances: [], v1Enabled: false, v2Enabled: false, previouslyUsed: false }

/** Without an account id, the current account's balances. */
export function useRetrieveAvailableBalancesForCurrencyConversion(
  accountId?: string,
  { skip = false }: { skip?: boolean } = {},
): AvailableBalancesResult {
  const { data, loading, error } = useRetrieveAvailableBalancesForCurrencyConversionQuery({
    component: 'useRetrieveAvailableBalancesForCurrencyConversion',
    skip,
    variables: accountId ? { v1Context: { accountId, id: accountId } } : undefined,
  })
  const record = data?.v1AvailableBalancesForCurrencyConversion
  return useStable({
    ...(record ? { ...record, balances: record.balances as readonly ConversionBalanceSummary[] } : none),
    // A refresh keeps the earlier answer, so that no action or flow disappears meanwhile.
    loading: loading && !record,
    hasError: Boolean(error) || !(record || loading || skip),
  })
}
