import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { cardholderAuthorizationControlsFragment } from '../record/cardFragments'
import type {
  CardholderSpendControlsQuery,
  CardholderSpendControlsQueryVariables,
} from './useCardholderSpendControlsQuery.generated'

export const cardholderSpendControlsQuery = gql<
  CardholderSpendControlsQuery,
  CardholderSpendControlsQueryVariables
>`
  query CardholderSpendControlsQuery(
    $input: OpenapiGetV1CardoraCardholdersCardholderInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraCardholdersCardholder(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora/cardholders/:cardholder") {
      id
      authorizationControls: authorization_controls {
        ...CardholderAuthorizationControlsFragment
      }
    }
  }
  ${cardholderAuthorizationControlsFragment}
`

export default function useCardholderSpendControlsQuery(
  options?: V1QueryOptions<typeof cardholderSpendControlsQuery>,
) {
  return useV1Query(cardholderSpendControlsQuery, {
    errorPolicy: 'all',
    expectedErrors: ['resource_missing'],
    fetchPolicy: 'cache-and-network',
    ...options,
  })
}
