import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CardholderSelfCardStatusMutation,
  CardholderSelfCardStatusMutationVariables,
} from './useCardholderSelfCardStatusMutation.generated'

/** Its result is not a card, so it changes none in the cache. */
export const cardholderSelfCardStatusMutation = gql<
  CardholderSelfCardStatusMutation,
  CardholderSelfCardStatusMutationVariables
>`
  mutation CardholderSelfCardStatusMutation(
    $input: OpenapiPostV1CardoraCardholderSelfCardsCardStatusInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraCardholderSelfCardsCardStatus(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/cardholder_self/cards/:card/status") {
      id
      status
    }
  }
`

export default function useCardholderSelfCardStatusMutation(
  options?: V1MutationOptions<typeof cardholderSelfCardStatusMutation>,
) {
  return useV1Mutation(cardholderSelfCardStatusMutation, options)
}
