import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  DeleteSubscriptionMutation,
  DeleteSubscriptionMutationVariables,
} from './useDeleteSubscriptionMutation.generated'

export const deleteSubscriptionMutation = gql<
  DeleteSubscriptionMutation,
  DeleteSubscriptionMutationVariables
>`
  mutation DeleteSubscriptionMutation(
    $input: OpenapiDeleteV1SubscriptionsSubscriptionExposedIdInput!
    $idempotencyKey: String
    $v1Context: V1ContextInput!
  ) {
    deleteV1SubscriptionsSubscriptionExposedId(
      input: $input
      idempotencyKey: $idempotencyKey
      v1Context: $v1Context
    ) @rest(method: "DELETE", runtimePath: "/v1/subscriptions/:subscription_exposed_id") {
      id
    }
  }
`

/** Cancels the subscription at once. The record stays, with its new status. */
export default function useDeleteSubscriptionMutation(
  options?: V1MutationOptions<typeof deleteSubscriptionMutation>,
) {
  return useV1Mutation(deleteSubscriptionMutation, options)
}
