import { productFragment } from '@/ui/records/product/productFragment'
import { withSearchInput } from '@/ui/search/withSearchInput'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { ProductSearchQuery, ProductSearchQueryVariables } from './useProductSearchQuery.generated'

export const productSearchQuery = gql<ProductSearchQuery, ProductSearchQueryVariables>`
  query ProductSearchQuery($input: OpenapiGetV1TillbookSearchInput, $v1Context: V1ContextInput!) {
    v1TillbookSearch(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/tillbook_search") {
      count
      data {
        __typename
        ... on OpenapiProduct {
          id
          ...ProductFragment
        }
        ... on OpenapiPrice {
          id
          ...PriceFragment
        }
      }
    }
  }
  ${productFragment}
`

/**
 * The search for products and prices. The app's general search cannot select a product's prices as well: its URL would
 * become longer than servers accept.
 */
export default function useProductSearchQuery(options?: V1QueryOptions<typeof productSearchQuery>) {
  return useV1Query(productSearchQuery, {
    fetchPolicy: 'cache-and-network',
    ...options,
    variables: withSearchInput(options?.variables),
  })
}
