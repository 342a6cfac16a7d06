import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  GetWalletExportStatusQuery,
  GetWalletExportStatusQueryVariables,
} from './useGetWalletExportStatusQuery.generated'

export const getWalletExportStatusQuery = gql<
  GetWalletExportStatusQuery,
  GetWalletExportStatusQueryVariables
>`
  query GetWalletExportStatusQuery($faId: String!, $v1Context: V1ContextInput!) {
    v1WalletExportsFaId(input: { fa_id: $faId }, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/wallet_exports/:fa_id") {
      id
      state
    }
  }
`

/** How far the export of a financial account's wallet is. */
export default function useGetWalletExportStatusQuery(
  options?: V1QueryOptions<typeof getWalletExportStatusQuery>,
) {
  return useV1Query(getWalletExportStatusQuery, options)
}
