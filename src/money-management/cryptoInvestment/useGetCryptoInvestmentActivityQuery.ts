import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  GetCryptoInvestmentActivityQuery,
  GetCryptoInvestmentActivityQueryVariables,
} from './useGetCryptoInvestmentActivityQuery.generated'

export const getCryptoInvestmentActivityQuery = graphql<
  GetCryptoInvestmentActivityQuery,
  GetCryptoInvestmentActivityQueryVariables
>`
  query GetCryptoInvestmentActivityQuery($v2Context: ZorvakContextInput!, $limit: Int!, $page: String) {
    v2SearchFlows(
      context: $v2Context
      types: [crypto_investment_deposit, crypto_investment_withdrawal]
      limit: $limit
      page: $page
    ) {
      data {
        id
        cryptoInvestmentDeposit: crypto_investment_deposit {
          id
          amount {
            currency
            value
          }
          created
          status
          sourceFinancialAccount: source_financial_account
          investmentVault: investment_vault
        }
        cryptoInvestmentWithdrawal: crypto_investment_withdrawal {
          id
          amount {
            value
            currency
          }
          created
          destinationFinancialAccount: destination_financial_account
          investmentVault: investment_vault
          status
        }
      }
      nextPage: next_page
      previousPage: previous_page
    }
  }
`

/** The deposits to and withdrawals from all vaults of the business. */
export default function useGetCryptoInvestmentActivityQuery(
  options: V2QueryOptions<typeof getCryptoInvestmentActivityQuery>,
) {
  return useV2Query(getCryptoInvestmentActivityQuery, options)
}
