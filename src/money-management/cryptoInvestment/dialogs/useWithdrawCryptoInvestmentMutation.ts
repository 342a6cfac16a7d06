import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  WithdrawCryptoInvestmentMutation,
  WithdrawCryptoInvestmentMutationVariables,
} from './useWithdrawCryptoInvestmentMutation.generated'

export const withdrawCryptoInvestmentMutation = gql<
  WithdrawCryptoInvestmentMutation,
  WithdrawCryptoInvestmentMutationVariables
>`
  mutation WithdrawCryptoInvestmentMutation(
    $amount: String!
    $currency: String!
    $from_vault: String!
    $to_financial_account: String!
    $v1Context: V1ContextInput!
  ) {
    v1CryptoInvestmentInvestmentWithdrawals(
      input: {
        amount: $amount
        currency: $currency
        from_vault: $from_vault
        to_financial_account: $to_financial_account
      }
      v1Context: $v1Context
    ) @rest(method: "POST", runtimePath: "/v1/crypto_investment/investment_withdrawals") {
      id
    }
  }
`

/** Moves money from a vault to a financial account. The amount is in whole units: "2.5". */
export default function useWithdrawCryptoInvestmentMutation(
  options?: V1MutationOptions<typeof withdrawCryptoInvestmentMutation>,
) {
  return useV1Mutation(withdrawCryptoInvestmentMutation, {
    expectedErrors: ['insufficient_balance'],
    ...options,
  })
}
