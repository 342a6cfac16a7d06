import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateSetupIntentMutation,
  CreateSetupIntentMutationVariables,
} from './useCreateSetupIntentMutation.generated'

export const createSetupIntentMutation = gql<CreateSetupIntentMutation, CreateSetupIntentMutationVariables>`
  mutation CreateSetupIntentMutation(
    $input: OpenapiPostV1SetupIntentsInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) @private {
    v1SetupIntents(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/setup_intents") {
      id
      clientSecret: client_secret
      object
    }
  }
`

export default function useCreateSetupIntentMutation(
  options?: V1MutationOptions<typeof createSetupIntentMutation>,
) {
  return useV1Mutation(createSetupIntentMutation, options)
}
