import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import { raise } from './raise'
import type {
  V2UpdateFinancialAccountMutation,
  V2UpdateFinancialAccountMutationVariables,
} from './useV2UpdateFinancialAccountMutation.generated'

export const v2UpdateFinancialAccountMutation = graphql<
  V2UpdateFinancialAccountMutation,
  V2UpdateFinancialAccountMutationVariables
>`
  mutation V2UpdateFinancialAccountMutation(
    $id: ID!
    $requestedCurrencies: [V2FinancialAccountsPublicRequestedCurrencyInput!]!
    $v2Context: ZorvakContextInput!
  ) {
    v2UpdateFinancialAccount(
      id: $id
      requested_currencies: { requested_currencies: $requestedCurrencies }
      context: $v2Context
    ) {
      id
      storage {
        holdsCurrencies: holds_currencies
      }
    }
  }
`

/** Sets an account's currencies. The call rejects on failure. */
export default function useV2UpdateFinancialAccountMutation(
  options: V2MutationOptions<typeof v2UpdateFinancialAccountMutation> = {},
) {
  return useV2Mutation(v2UpdateFinancialAccountMutation, { onError: raise, ...options })
}
