import { subscriptionFragment } from '@/ui/records/subscription/subscriptionFragment'
import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateSubscriptionMutation,
  CreateSubscriptionMutationVariables,
} from './useCreateSubscriptionMutation.generated'

export const createSubscriptionMutation = gql<
  CreateSubscriptionMutation,
  CreateSubscriptionMutationVariables
>`
  mutation CreateSubscriptionMutation(
    $input: OpenapiPostV1SubscriptionsInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1Subscriptions(input: $input, idempotencyKey: $idempotencyKey, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/subscriptions") {
      id
      ...SubscriptionFragment
    }
  }
  ${subscriptionFragment}
`

export default function useCreateSubscriptionMutation(
  options?: V1MutationOptions<typeof createSubscriptionMutation>,
) {
  return useV1Mutation(createSubscriptionMutation, options)
}
