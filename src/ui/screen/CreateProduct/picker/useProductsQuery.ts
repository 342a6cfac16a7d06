import { productFragment } from '@/ui/records/product/productFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { ProductsQuery, ProductsQueryVariables } from './useProductsQuery.generated'

export const productsQuery = gql<ProductsQuery, ProductsQueryVariables>`
  query ProductsQuery($input: OpenapiGetV1ProductsInput, $v1Context: V1ContextInput!) {
    v1Products(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/products") {
      data {
        id
        ...ProductFragment
      }
      hasMore: has_more
    }
  }
  ${productFragment}
`

export default function useProductsQuery(options?: V1QueryOptions<typeof productsQuery>) {
  // The catalogue also changes outside the app.
  return useV1Query(productsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
