import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  InitiateWalletExportMutation,
  InitiateWalletExportMutationVariables,
} from './useInitiateWalletExportMutation.generated'

export const initiateWalletExportMutation = gql<
  InitiateWalletExportMutation,
  InitiateWalletExportMutationVariables
>`
  mutation InitiateWalletExportMutation($faId: String!, $v1Context: V1ContextInput!) {
    v1WalletExportsFaIdInitiate(input: { fa_id: $faId }, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/wallet_exports/:fa_id/initiate") {
      id
    }
  }
`

/** Asks the server to prepare the export of a financial account's wallet. */
export default function useInitiateWalletExportMutation(
  options?: V1MutationOptions<typeof initiateWalletExportMutation>,
) {
  return useV1Mutation(initiateWalletExportMutation, options)
}
