import { priceFragment } from '@/ui/records/price/priceFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { PriceDetailQuery, PriceDetailQueryVariables } from './usePriceDetailQuery.generated'

export const priceDetailQuery = gql<PriceDetailQuery, PriceDetailQueryVariables>`
  query PriceDetailQuery($input: OpenapiGetV1PricesPriceInput!, $v1Context: V1ContextInput!) {
    v1PricesPrice(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/prices/:price") {
      id
      active
      created
      livemode
      metadata
      nickname
      type
      ...PriceFragment
    }
  }
  ${priceFragment}
`

export default function usePriceDetailQuery(options?: V1QueryOptions<typeof priceDetailQuery>) {
  return useV1Query(priceDetailQuery, options)
}
