/*
 * Loads the payments balance summary and turns its rows into transfer endpoints, with the query's
 * loading and error state passed on as they are.
 */
import { useIntl } from '@wisp/intl'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { buildV1PaymentsBalances } from './buildV1PaymentsBalances'
import useListV1BalanceSummaryQuery from './useListV1BalanceSummaryQuery'

const component = 'useV1BalanceTransferSources'

/** The payments balances. Without a token there are none. */
export function useV1BalanceTransferSources({ token }: { token?: CapabilityToken }) {
  const intl = useIntl()
  const { data, loading, error } = useListV1BalanceSummaryQuery(
    token ? { token, component } : { skip: true, component },
  )
  // The token is checked here as well, so rows that the query might still hold are not offered
  // without one.
  const sources = token ? buildV1PaymentsBalances(intl, data?.v1BalanceSummary?.data) : []
  return { sources, loading, error }
}
