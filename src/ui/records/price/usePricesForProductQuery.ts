import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { priceFragment } from './priceFragment'
import type {
  PricesForProductQuery,
  PricesForProductQueryVariables,
} from './usePricesForProductQuery.generated'

export const pricesForProductQuery = gql<PricesForProductQuery, PricesForProductQueryVariables>`
  query PricesForProductQuery($input: OpenapiGetV1PricesInput, $v1Context: V1ContextInput!) {
    v1Prices(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/prices") {
      data {
        id
        ...PriceFragment
      }
      hasMore: has_more
    }
  }
  ${priceFragment}
`

/** A product record has only the first page of its prices; this asks for more at once. */
export default function usePricesForProductQuery(options?: V1QueryOptions<typeof pricesForProductQuery>) {
  return useV1Query(pricesForProductQuery, options)
}
