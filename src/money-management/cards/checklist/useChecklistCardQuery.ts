import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { cardAuthorizationControlsFragment } from '../record/cardFragments'
import type { ChecklistCardQuery, ChecklistCardQueryVariables } from './useChecklistCardQuery.generated'

export const checklistCardQuery = gql<ChecklistCardQuery, ChecklistCardQueryVariables>`
  query ChecklistCardQuery($input: OpenapiGetV1CardoraCardsCardInput, $v1Context: V1ContextInput!) {
    v1CardoraCardsCard(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cards/:card") {
      id
      status
      financialAccountV2: financial_account_v2
      cardholder {
        id
        requirements {
          disabledReason: disabled_reason
        }
      }
      authorizationControls: authorization_controls {
        ...CardAuthorizationControlsFragment
      }
    }
  }
  ${cardAuthorizationControlsFragment}
`

export default function useChecklistCardQuery(options?: V1QueryOptions<typeof checklistCardQuery>) {
  return useV1Query(checklistCardQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: ['resource_missing'],
    ...options,
  })
}
