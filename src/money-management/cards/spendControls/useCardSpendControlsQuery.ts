import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { cardAuthorizationControlsFragment } from '../record/cardFragments'
import type {
  CardSpendControlsQuery,
  CardSpendControlsQueryVariables,
} from './useCardSpendControlsQuery.generated'

export const cardSpendControlsQuery = gql<CardSpendControlsQuery, CardSpendControlsQueryVariables>`
  query CardSpendControlsQuery($input: OpenapiGetV1CardoraCardsCardInput, $v1Context: V1ContextInput!) {
    v1CardoraCardsCard(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cards/:card") {
      id
      currency
      authorizationControls: authorization_controls {
        ...CardAuthorizationControlsFragment
      }
    }
  }
  ${cardAuthorizationControlsFragment}
`

export default function useCardSpendControlsQuery(options?: V1QueryOptions<typeof cardSpendControlsQuery>) {
  return useV1Query(cardSpendControlsQuery, {
    errorPolicy: 'all',
    expectedErrors: ['resource_missing'],
    fetchPolicy: 'cache-and-network',
    ...options,
  })
}
