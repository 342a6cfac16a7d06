import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CancelSubscriptionMutation,
  CancelSubscriptionMutationVariables,
} from './useCancelSubscriptionMutation.generated'

export const cancelSubscriptionMutation = gql<
  CancelSubscriptionMutation,
  CancelSubscriptionMutationVariables
>`
  mutation CancelSubscriptionMutation(
    $input: OpenapiPostV1SubscriptionsSubscriptionExposedIdInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    v1SubscriptionsSubscriptionExposedId(
      input: $input
      idempotencyKey: $idempotencyKey
      v1Context: $v1Context
    ) @rest(method: "POST", runtimePath: "/v1/subscriptions/:subscription_exposed_id") {
      id
      status
      cancelAtPeriodEnd: cancel_at_period_end
      cancelAt: cancel_at
    }
  }
`

/** With `cancel_at_period_end`, the subscription runs until the period that has been paid for is over. */
export default function useCancelSubscriptionMutation(
  options?: V1MutationOptions<typeof cancelSubscriptionMutation>,
) {
  return useV1Mutation(cancelSubscriptionMutation, options)
}
