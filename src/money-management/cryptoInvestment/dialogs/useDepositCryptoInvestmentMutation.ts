import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  DepositCryptoInvestmentMutation,
  DepositCryptoInvestmentMutationVariables,
} from './useDepositCryptoInvestmentMutation.generated'

export const depositCryptoInvestmentMutation = gql<
  DepositCryptoInvestmentMutation,
  DepositCryptoInvestmentMutationVariables
>`
  mutation DepositCryptoInvestmentMutation(
    $amount: String!
    $currency: String!
    $toVault: String!
    $fromFinancialAccount: String!
    $v1Context: V1ContextInput!
  ) {
    v1CryptoInvestmentInvestmentDeposits(
      input: {
        amount: $amount
        currency: $currency
        from_financial_account: $fromFinancialAccount
        to_vault: $toVault
      }
      v1Context: $v1Context
    ) @rest(method: "POST", runtimePath: "/v1/crypto_investment/investment_deposits") {
      id
    }
  }
`

/** Moves money from a financial account to a vault. The amount is in whole units: "2.5". */
export default function useDepositCryptoInvestmentMutation(
  options?: V1MutationOptions<typeof depositCryptoInvestmentMutation>,
) {
  return useV1Mutation(depositCryptoInvestmentMutation, options)
}
