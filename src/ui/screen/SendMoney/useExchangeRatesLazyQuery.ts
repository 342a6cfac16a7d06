import { useCallback } from 'react'
import type { FetchRates } from '@/money-management'
import { gql } from '@wisp/data'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import type { V1LazyQueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ExchangeRatesLazyQuery,
  ExchangeRatesLazyQueryVariables,
} from './useExchangeRatesLazyQuery.generated'

export const exchangeRatesLazyQuery = gql<ExchangeRatesLazyQuery, ExchangeRatesLazyQueryVariables>`
  query ExchangeRatesLazyQuery(
    $source_currencies: [String!]!
    $destination_currencies: [String!]!
    $v1Context: V1ContextInput!
  ) {
    ajaxGetV2ExchangeRates(
      input: { source_currencies: $source_currencies, destination_currencies: $destination_currencies }
      v1Context: $v1Context
    ) @rest(method: "GET", runtimePath: "/ajax/get_v2_exchange_rates") {
      rates {
        source_currency
        destination_currency
        rate
      }
      effective_at
    }
  }
`

/** Never answers from the cache: the review compares the rate with an earlier one. */
export default function useExchangeRatesLazyQuery(
  options?: V1LazyQueryOptions<typeof exchangeRatesLazyQuery>,
) {
  return useV1LazyQuery(exchangeRatesLazyQuery, { fetchPolicy: 'network-only', ...options })
}

/** The function keeps its identity: another one would start a new request. */
export function useFetchRates(component: string): FetchRates {
  const [getRates] = useExchangeRatesLazyQuery({ component })
  return useCallback(
    async (sourceCurrency, destinationCurrency) => {
      const { data } = await getRates({
        variables: { source_currencies: [sourceCurrency], destination_currencies: [destinationCurrency] },
      })
      const found = data?.ajaxGetV2ExchangeRates?.rates?.find(
        (entry) =>
          entry.source_currency === sourceCurrency && entry.destination_currency === destinationCurrency,
      )
      return { rate: found?.rate ?? null }
    },
    [getRates],
  )
}
