import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import { raise } from './raise'
import type {
  V2CreateFinancialAccountMutation,
  V2CreateFinancialAccountMutationVariables,
} from './useV2CreateFinancialAccountMutation.generated'

export const v2CreateFinancialAccountMutation = graphql<
  V2CreateFinancialAccountMutation,
  V2CreateFinancialAccountMutationVariables
>`
  mutation V2CreateFinancialAccountMutation(
    $display_name: String
    $type: V2FinancialAccountsPublicFinancialAccountCreatableType!
    $storage: V2FinancialAccountsPublicFinancialAccountStorageHashInput
    $v2Context: ZorvakContextInput!
  ) {
    v2CreateFinancialAccountV2(
      display_name: $display_name
      type: $type
      storage: $storage
      context: $v2Context
    ) {
      id
      status
      displayName: display_name
      storage {
        holdsCurrencies: holds_currencies
      }
    }
  }
`

/** Creates an account, which may stay pending for a while. The call rejects on failure. */
export default function useV2CreateFinancialAccountMutation(
  options: V2MutationOptions<typeof v2CreateFinancialAccountMutation> = {},
) {
  return useV2Mutation(v2CreateFinancialAccountMutation, {
    expectedErrors: ['financial_account_open_limit'],
    onError: raise,
    ...options,
  })
}
