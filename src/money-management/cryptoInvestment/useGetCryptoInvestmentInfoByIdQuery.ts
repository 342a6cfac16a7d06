import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  GetCryptoInvestmentInfoByIdQuery,
  GetCryptoInvestmentInfoByIdQueryVariables,
} from './useGetCryptoInvestmentInfoByIdQuery.generated'

export const getCryptoInvestmentInfoByIdQuery = gql<
  GetCryptoInvestmentInfoByIdQuery,
  GetCryptoInvestmentInfoByIdQueryVariables
>`
  query GetCryptoInvestmentInfoByIdQuery($vaultId: String!, $v1Context: V1ContextInput!) {
    v1CryptoInvestmentInvestmentInfoId(input: { id: $vaultId }, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/crypto_investment/investment_info/:id") {
      id
      acceptedTerms: accepted_terms
      apy
      deposited {
        value
        currency
      }
      earnings {
        value
        currency
      }
      totalValue: total_value {
        value
        currency
      }
      walletExportStatus: wallet_export_status
    }
  }
`

/** One vault, with what was deposited and what it has earned. */
export default function useGetCryptoInvestmentInfoByIdQuery(
  options?: V1QueryOptions<typeof getCryptoInvestmentInfoByIdQuery>,
) {
  return useV1Query(getCryptoInvestmentInfoByIdQuery, { fetchPolicy: 'cache-and-network', ...options })
}
