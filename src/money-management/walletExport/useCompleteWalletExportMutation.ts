import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CompleteWalletExportMutation,
  CompleteWalletExportMutationVariables,
} from './useCompleteWalletExportMutation.generated'

/** Private, because in test mode the ciphertext is the key itself. */
export const completeWalletExportMutation = gql<
  CompleteWalletExportMutation,
  CompleteWalletExportMutationVariables
>`
  mutation CompleteWalletExportMutation($faId: String!, $publicKey: String!, $v1Context: V1ContextInput!)
  @private {
    v1WalletExportsFaIdComplete(input: { fa_id: $faId, public_key: $publicKey }, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/wallet_exports/:fa_id/complete") {
      id
      ciphertext
      encapsulatedKey: encapsulated_key
      walletAddress: wallet_address
    }
  }
`

/** Gets a wallet's private key, encrypted to the given public key. */
export default function useCompleteWalletExportMutation(
  options?: V1MutationOptions<typeof completeWalletExportMutation>,
) {
  return useV1Mutation(completeWalletExportMutation, options)
}
