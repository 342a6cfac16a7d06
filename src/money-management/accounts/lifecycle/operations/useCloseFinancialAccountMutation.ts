import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CloseFinancialAccountMutation,
  CloseFinancialAccountMutationVariables,
} from './useCloseFinancialAccountMutation.generated'

export const closeFinancialAccountMutation = graphql<
  CloseFinancialAccountMutation,
  CloseFinancialAccountMutationVariables
>`
  mutation CloseFinancialAccountMutation($id: ID!, $v2Context: ZorvakContextInput!) {
    v2CloseFinancialAccount(id: $id, context: $v2Context) {
      id
      status
    }
  }
`

/** The server refuses to close an account that holds money. */
export default function useCloseFinancialAccountMutation(
  options: V2MutationOptions<typeof closeFinancialAccountMutation> = {},
) {
  return useV2Mutation(closeFinancialAccountMutation, options)
}
