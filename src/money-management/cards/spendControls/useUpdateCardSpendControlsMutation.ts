import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import { cardAuthorizationControlsFragment } from '../record/cardFragments'
import type {
  UpdateCardSpendControlsMutation,
  UpdateCardSpendControlsMutationVariables,
} from './useUpdateCardSpendControlsMutation.generated'

export const updateCardSpendControlsMutation = gql<
  UpdateCardSpendControlsMutation,
  UpdateCardSpendControlsMutationVariables
>`
  mutation UpdateCardSpendControlsMutation(
    $input: OpenapiPostV1CardoraCardsCardInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraCardsCard(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/cards/:card") {
      id
      currency
      authorizationControls: authorization_controls {
        ...CardAuthorizationControlsFragment
      }
    }
  }
  ${cardAuthorizationControlsFragment}
`

export default function useUpdateCardSpendControlsMutation(
  options?: V1MutationOptions<typeof updateCardSpendControlsMutation>,
) {
  return useV1Mutation(updateCardSpendControlsMutation, options)
}
