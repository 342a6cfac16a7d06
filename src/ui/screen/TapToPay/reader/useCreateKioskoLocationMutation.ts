import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateKioskoLocationMutation,
  CreateKioskoLocationMutationVariables,
} from './useCreateKioskoLocationMutation.generated'

export const createKioskoLocationMutation = gql<
  CreateKioskoLocationMutation,
  CreateKioskoLocationMutationVariables
>`
  mutation CreateKioskoLocationMutation(
    $input: OpenapiPostV1KioskoLocationsInput
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1KioskoLocations(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/kiosko/locations") {
      id
      displayName: display_name
      address {
        id
        city
        country
        line1
        line2
        postalCode: postal_code
        state
      }
      livemode
      metadata
    }
  }
`

export default function useCreateKioskoLocationMutation(
  options?: V1MutationOptions<typeof createKioskoLocationMutation>,
) {
  return useV1Mutation(createKioskoLocationMutation, options)
}
