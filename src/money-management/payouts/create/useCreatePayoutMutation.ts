import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type { CreatePayoutMutation, CreatePayoutMutationVariables } from './useCreatePayoutMutation.generated'

export const createPayoutMutation = gql<CreatePayoutMutation, CreatePayoutMutationVariables>`
  mutation CreatePayoutMutation(
    $input: OpenapiPostV1PayoutsInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1Payouts(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/payouts") {
      id
    }
  }
`

/** Moves money: send it through `useSubmission`. */
export default function useCreatePayoutMutation(options?: V1MutationOptions<typeof createPayoutMutation>) {
  return useV1Mutation(createPayoutMutation, options)
}
