import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  UpdateCardStatusMutation,
  UpdateCardStatusMutationVariables,
} from './useUpdateCardStatusMutation.generated'

export const updateCardStatusMutation = gql<UpdateCardStatusMutation, UpdateCardStatusMutationVariables>`
  mutation UpdateCardStatusMutation($input: OpenapiPostV1CardoraCardsCardInput, $v1Context: V1ContextInput!) {
    v1CardoraCardsCard(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/cardora/cards/:card") {
      id
      status
    }
  }
`

export default function useUpdateCardStatusMutation(
  options?: V1MutationOptions<typeof updateCardStatusMutation>,
) {
  return useV1Mutation(updateCardStatusMutation, options)
}
