import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type { CreateRefundMutation, CreateRefundMutationVariables } from './useCreateRefundMutation.generated'

export const createRefundMutation = gql<CreateRefundMutation, CreateRefundMutationVariables>`
  mutation CreateRefundMutation(
    $input: OpenapiPostV1RefundsInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1Refunds(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/refunds") {
      __typename
      ... on OpenapiRefund {
        id
        amount
        currency
        status
        reason
        charge {
          id
        }
        object
      }
    }
  }
`

export default function useCreateRefundMutation(options?: V1MutationOptions<typeof createRefundMutation>) {
  return useV1Mutation(createRefundMutation, options)
}
