import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ConnectedAccountsListQuery,
  ConnectedAccountsListQueryVariables,
} from './useConnectedAccountsListQuery.generated'

export const connectedAccountsListQuery = gql<
  ConnectedAccountsListQuery,
  ConnectedAccountsListQueryVariables
>`
  query ConnectedAccountsListQuery($input: OpenapiGetV1TillbookSearchInput, $v1Context: V1ContextInput!) {
    v1TillbookSearch(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/tillbook_search") {
      count
      data {
        __typename
        ... on OpenapiPlatformConnectionZorvakType {
          id
          cacheContextKey: cache_context_key
          nickname
          email
          created
          object
        }
      }
    }
  }
`

export default function useConnectedAccountsListQuery(
  options?: V1QueryOptions<typeof connectedAccountsListQuery>,
) {
  return useV1Query(connectedAccountsListQuery, options)
}
