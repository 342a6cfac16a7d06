import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  V2CloseAccountMutation,
  V2CloseAccountMutationVariables,
} from './useV2CloseAccountMutation.generated'

export const v2CloseAccountMutation = graphql<V2CloseAccountMutation, V2CloseAccountMutationVariables>`
  mutation V2CloseAccountMutation(
    $id: ID!
    $applied_configurations: [V2AccountsAppliedConfigurations!]
    $v2Context: ZorvakContextInput!
  ) {
    v2SecondaryRoutingOfCloseAccount(
      id: $id
      applied_configurations: $applied_configurations
      context: $v2Context
    ) {
      id
    }
  }
`

export default function useV2CloseAccountMutation(
  options?: V2MutationOptions<typeof v2CloseAccountMutation>,
) {
  return useV2Mutation(v2CloseAccountMutation, {
    expectedErrors: ['pending_transactions_cannot_be_deleted'],
    ...options,
  })
}
