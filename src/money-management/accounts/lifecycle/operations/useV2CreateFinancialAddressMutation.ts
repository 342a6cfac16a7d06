import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import { raise } from './raise'
import type {
  V2CreateFinancialAddressMutation,
  V2CreateFinancialAddressMutationVariables,
} from './useV2CreateFinancialAddressMutation.generated'

export const v2CreateFinancialAddressMutation = graphql<
  V2CreateFinancialAddressMutation,
  V2CreateFinancialAddressMutationVariables
>`
  mutation V2CreateFinancialAddressMutation(
    $financial_account: ID!
    $type: V2FinancialAddressesOpenEnumCredentialType!
    $v2Context: ZorvakContextInput!
  ) {
    v2CreateFinancialAddress(financial_account: $financial_account, type: $type, context: $v2Context) {
      id
    }
  }
`

/** Creates an address of a credential type. The call rejects on failure. */
export default function useV2CreateFinancialAddressMutation(
  options: V2MutationOptions<typeof v2CreateFinancialAddressMutation> = {},
) {
  return useV2Mutation(v2CreateFinancialAddressMutation, {
    expectedErrors: ['financial_account_not_in_open_status'],
    onError: raise,
    ...options,
  })
}
