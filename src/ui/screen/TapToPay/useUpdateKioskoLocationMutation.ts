import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  UpdateKioskoLocationMutation,
  UpdateKioskoLocationMutationVariables,
} from './useUpdateKioskoLocationMutation.generated'

export const updateKioskoLocationMutation = gql<
  UpdateKioskoLocationMutation,
  UpdateKioskoLocationMutationVariables
>`
  mutation UpdateKioskoLocationMutation(
    $input: OpenapiPostV1KioskoLocationsLocationInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1KioskoLocationsLocation(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/kiosko/locations/:location") {
      ... on OpenapiKioskoLocationLocation {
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
        object
      }
    }
  }
`

export default function useUpdateKioskoLocationMutation(
  options?: V1MutationOptions<typeof updateKioskoLocationMutation>,
) {
  return useV1Mutation(updateKioskoLocationMutation, options)
}
