import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateV1PayoutMutation,
  CreateV1PayoutMutationVariables,
} from './useCreateV1PayoutMutation.generated'

export const createV1PayoutMutation = gql<CreateV1PayoutMutation, CreateV1PayoutMutationVariables>`
  mutation CreateV1PayoutMutation(
    $amount: Float!
    $currency: String!
    $sourceType: OpenapiPostV1PayoutsInputSourceTypeEnum!
    $destination: String
    $payoutMethod: String
    $description: String
    $destinationCurrency: String
    $v1Context: V1ContextInput!
  ) {
    v1Payouts(
      input: {
        amount: $amount
        currency: $currency
        description: $description
        destination: $destination
        destination_currency: $destinationCurrency
        payout_method: $payoutMethod
        source_type: $sourceType
      }
      v1Context: $v1Context
    ) @rest(method: "POST", runtimePath: "/v1/payouts") {
      id
      amount
      currency
      status
      arrivalDate: arrival_date
    }
  }
`

/** Moves money out of the payments balance: send it through `useSubmission`. */
export default function useCreateV1PayoutMutation(
  options?: V1MutationOptions<typeof createV1PayoutMutation>,
) {
  return useV1Mutation(createV1PayoutMutation, options)
}
