import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import { raise } from './raise'
import type {
  V2AddCurrencyToFinancialAccountMutation,
  V2AddCurrencyToFinancialAccountMutationVariables,
} from './useV2AddCurrencyToFinancialAccountMutation.generated'

export const v2AddCurrencyToFinancialAccountMutation = graphql<
  V2AddCurrencyToFinancialAccountMutation,
  V2AddCurrencyToFinancialAccountMutationVariables
>`
  mutation V2AddCurrencyToFinancialAccountMutation(
    $financialAccountId: ID!
    $requestedCurrencies: V2FinancialAccountsPublicRequestedCurrenciesArrayInput!
    $isTillbookRequest: Boolean!
    $v2Context: ZorvakContextInput!
  ) {
    v2UpdateFinancialAccount(
      id: $financialAccountId
      requested_currencies: $requestedCurrencies
      is_tillbook_request: $isTillbookRequest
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
export default function useV2AddCurrencyToFinancialAccountMutation(
  options: V2MutationOptions<typeof v2AddCurrencyToFinancialAccountMutation> = {},
) {
  return useV2Mutation(v2AddCurrencyToFinancialAccountMutation, { onError: raise, ...options })
}
