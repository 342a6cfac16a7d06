import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import { cardholderAuthorizationControlsFragment } from '../record/cardFragments'
import type {
  UpdateCardholderSpendControlsMutation,
  UpdateCardholderSpendControlsMutationVariables,
} from './useUpdateCardholderSpendControlsMutation.generated'

export const updateCardholderSpendControlsMutation = gql<
  UpdateCardholderSpendControlsMutation,
  UpdateCardholderSpendControlsMutationVariables
>`
  mutation UpdateCardholderSpendControlsMutation(
    $input: OpenapiPostV1CardoraCardholdersCardholderInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraCardholdersCardholder(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/cardholders/:cardholder") {
      id
      authorizationControls: authorization_controls {
        ...CardholderAuthorizationControlsFragment
      }
    }
  }
  ${cardholderAuthorizationControlsFragment}
`

export default function useUpdateCardholderSpendControlsMutation(
  options?: V1MutationOptions<typeof updateCardholderSpendControlsMutation>,
) {
  return useV1Mutation(updateCardholderSpendControlsMutation, options)
}
