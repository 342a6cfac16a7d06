import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  NewCustomersListQuery,
  NewCustomersListQueryVariables,
} from './useNewCustomersListQuery.generated'

export const newCustomersListQuery = gql<NewCustomersListQuery, NewCustomersListQueryVariables>`
  query NewCustomersListQuery($input: OpenapiGetAjaxAllCustomersInput, $v1Context: V1ContextInput!) {
    ajaxAllCustomers(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/all_customers") {
      data {
        __typename
        ... on OpenapiCustomer {
          id
          cacheContextKey: cache_context_key
          name
          email
          created
          object
        }
        ... on OpenapiCustomerResourceGuestCustomer {
          id
          created
          contact {
            name
            email
          }
          object
        }
      }
      hasMore: has_more
    }
  }
`

export default function useNewCustomersListQuery(options?: V1QueryOptions<typeof newCustomersListQuery>) {
  return useV1Query(newCustomersListQuery, options)
}
