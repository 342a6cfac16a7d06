import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  UpdateFinancialAccountNameMutation,
  UpdateFinancialAccountNameMutationVariables,
} from './useUpdateFinancialAccountNameMutation.generated'

export const updateFinancialAccountNameMutation = graphql<
  UpdateFinancialAccountNameMutation,
  UpdateFinancialAccountNameMutationVariables
>`
  mutation UpdateFinancialAccountNameMutation(
    $financialAccountId: ID!
    $displayName: String!
    $v2Context: ZorvakContextInput!
  ) {
    v2UpdateFinancialAccount(id: $financialAccountId, context: $v2Context, display_name: $displayName) {
      id
      displayName: display_name
    }
  }
`

/** Renames an account. The response updates the cache, so the new name shows everywhere. */
export default function useUpdateFinancialAccountNameMutation(
  options: V2MutationOptions<typeof updateFinancialAccountNameMutation> = {},
) {
  return useV2Mutation(updateFinancialAccountNameMutation, options)
}
