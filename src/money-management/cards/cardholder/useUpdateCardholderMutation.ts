import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import { cardholderTermsFragment } from '../record/cardholderFragment'
import type {
  UpdateCardholderMutation,
  UpdateCardholderMutationVariables,
} from './useUpdateCardholderMutation.generated'

export const updateCardholderMutation = gql<UpdateCardholderMutation, UpdateCardholderMutationVariables>`
  mutation UpdateCardholderMutation(
    $input: OpenapiPostV1CardoraCardholdersCardholderInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraCardholdersCardholder(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/cardholders/:cardholder") {
      id
      individual {
        id
        ...CardholderTermsFragment
      }
    }
  }
  ${cardholderTermsFragment}
`

export default function useUpdateCardholderMutation(
  options?: V1MutationOptions<typeof updateCardholderMutation>,
) {
  return useV1Mutation(updateCardholderMutation, options)
}
