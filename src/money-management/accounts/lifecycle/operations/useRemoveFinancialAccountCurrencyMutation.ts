import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RemoveFinancialAccountCurrencyMutation,
  RemoveFinancialAccountCurrencyMutationVariables,
} from './useRemoveFinancialAccountCurrencyMutation.generated'

export const removeFinancialAccountCurrencyMutation = graphql<
  RemoveFinancialAccountCurrencyMutation,
  RemoveFinancialAccountCurrencyMutationVariables
>`
  mutation RemoveFinancialAccountCurrencyMutation(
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

/** Removes the currency that is sent with `requested: false`. */
export default function useRemoveFinancialAccountCurrencyMutation(
  options: V2MutationOptions<typeof removeFinancialAccountCurrencyMutation> = {},
) {
  return useV2Mutation(removeFinancialAccountCurrencyMutation, options)
}
