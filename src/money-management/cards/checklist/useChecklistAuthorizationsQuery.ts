import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ChecklistAuthorizationsQuery,
  ChecklistAuthorizationsQueryVariables,
} from './useChecklistAuthorizationsQuery.generated'

export const checklistAuthorizationsQuery = gql<
  ChecklistAuthorizationsQuery,
  ChecklistAuthorizationsQueryVariables
>`
  query ChecklistAuthorizationsQuery(
    $input: OpenapiGetV1CardoraAuthorizationsInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraAuthorizations(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/authorizations") {
      data {
        id
      }
    }
  }
`

export default function useChecklistAuthorizationsQuery(
  options?: V1QueryOptions<typeof checklistAuthorizationsQuery>,
) {
  return useV1Query(checklistAuthorizationsQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['resource_missing'],
    ...options,
  })
}
