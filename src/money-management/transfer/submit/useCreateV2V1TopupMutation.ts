import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateV2V1TopupMutation,
  CreateV2V1TopupMutationVariables,
} from './useCreateV2V1TopupMutation.generated'

export const createV2V1TopupMutation = gql<CreateV2V1TopupMutation, CreateV2V1TopupMutationVariables>`
  mutation CreateV2V1TopupMutation($input: OpenapiPostV1TopupsInput, $v1Context: V1ContextInput!) {
    v1Topups(input: $input, v1Context: $v1Context) @rest(method: "POST", runtimePath: "/v1/topups") {
      id
      amount
      currency
      destinationBalance: destination_balance
    }
  }
`

/** Moves money from a financial account to the payments balance: send it through `useSubmission`. */
export default function useCreateV2V1TopupMutation(
  options?: V1MutationOptions<typeof createV2V1TopupMutation>,
) {
  return useV1Mutation(createV2V1TopupMutation, options)
}
