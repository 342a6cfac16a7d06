import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  GetCryptoInvestmentInfoQuery,
  GetCryptoInvestmentInfoQueryVariables,
} from './useGetCryptoInvestmentInfoQuery.generated'

export const getCryptoInvestmentInfoQuery = gql<
  GetCryptoInvestmentInfoQuery,
  GetCryptoInvestmentInfoQueryVariables
>`
  query GetCryptoInvestmentInfoQuery($v1Context: V1ContextInput!) {
    v1CryptoInvestmentInvestmentInfo(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/crypto_investment/investment_info") {
      data {
        id
        acceptedTerms: accepted_terms
        apy
        totalValue: total_value {
          value
          currency
        }
        walletExportStatus: wallet_export_status
      }
    }
  }
`

/** The vaults in which the business's stablecoins earn a yield. */
export default function useGetCryptoInvestmentInfoQuery(
  options?: V1QueryOptions<typeof getCryptoInvestmentInfoQuery>,
) {
  return useV1Query(getCryptoInvestmentInfoQuery, { fetchPolicy: 'cache-and-network', ...options })
}
