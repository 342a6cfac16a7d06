import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { customerFragment } from './customerFragment'
import type { CustomersQuery, CustomersQueryVariables } from './useCustomersQuery.generated'

export const customersQuery = gql<CustomersQuery, CustomersQueryVariables>`
  query CustomersQuery($input: OpenapiGetV1CustomersInput, $v1Context: V1ContextInput!) {
    v1Customers(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/customers") {
      data {
        id
        cacheContextKey: cache_context_key
        ...CustomerFragment
      }
      hasMore: has_more
    }
  }
  ${customerFragment}
`

/** Customers newest first, without guests. */
export default function useCustomersQuery(options?: V1QueryOptions<typeof customersQuery>) {
  return useV1Query(customersQuery, options)
}
