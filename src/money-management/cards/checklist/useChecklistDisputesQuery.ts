import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ChecklistDisputesQuery,
  ChecklistDisputesQueryVariables,
} from './useChecklistDisputesQuery.generated'

export const checklistDisputesQuery = gql<ChecklistDisputesQuery, ChecklistDisputesQueryVariables>`
  query ChecklistDisputesQuery($input: OpenapiGetV1CardoraDisputesInput, $v1Context: V1ContextInput!) {
    v1CardoraDisputes(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/disputes") {
      data {
        id
      }
    }
  }
`

export default function useChecklistDisputesQuery(options?: V1QueryOptions<typeof checklistDisputesQuery>) {
  return useV1Query(checklistDisputesQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['resource_missing'],
    ...options,
  })
}
