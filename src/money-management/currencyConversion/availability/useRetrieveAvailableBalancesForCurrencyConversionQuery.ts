import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  RetrieveAvailableBalancesForCurrencyConversionQuery,
  RetrieveAvailableBalancesForCurrencyConversionQueryVariables,
} from './useRetrieveAvailableBalancesForCurrencyConversionQuery.generated'

export const retrieveAvailableBalancesForCurrencyConversionQuery = gql<
  RetrieveAvailableBalancesForCurrencyConversionQuery,
  RetrieveAvailableBalancesForCurrencyConversionQueryVariables
>`
  query RetrieveAvailableBalancesForCurrencyConversionQuery(
    $input: OpenapiGetV1AvailableBalancesForCurrencyConversionInput
    $v1Context: V1ContextInput!
  ) {
    v1AvailableBalancesForCurrencyConversion(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/available_balances_for_currency_conversion") {
      v1Enabled: v1_enabled
      v2Enabled: v2_enabled
      previouslyUsed: previously_used
      balances {
        sourceCurrencies: source_currencies
        destinationCurrencies: destination_currencies
        minimumSourceAmounts: minimum_source_amounts
        availableBalances: available_balances
        remainingTradeLimit: remaining_trade_limit
        remainingDestinationVolumeLimit: remaining_destination_volume_limit
        type
        balanceType: balance_type
        financialAccount: financial_account
        sourceToDestinationCurrencies: source_to_destination_currencies
      }
    }
  }
`

type Options = V1QueryOptions<typeof retrieveAvailableBalancesForCurrencyConversionQuery>

/** Which balances can be converted into which currencies, and how much of them. */
export default function useRetrieveAvailableBalancesForCurrencyConversionQuery(options?: Options) {
  return useV1Query(retrieveAvailableBalancesForCurrencyConversionQuery, {
    fetchPolicy: 'cache-and-network',
    ...options,
  })
}

export const useRetrieveAvailableBalancesForCurrencyConversionQueryPrefetch = (options?: Options) =>
  useRetrieveAvailableBalancesForCurrencyConversionQuery({
    component: 'useRetrieveAvailableBalancesForCurrencyConversionQueryPrefetch',
    ...options,
  })
