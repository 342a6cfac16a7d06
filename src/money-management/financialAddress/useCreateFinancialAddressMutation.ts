import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CreateFinancialAddressMutation,
  CreateFinancialAddressMutationVariables,
} from './useCreateFinancialAddressMutation.generated'

export const createFinancialAddressMutation = graphql<
  CreateFinancialAddressMutation,
  CreateFinancialAddressMutationVariables
>`
  mutation CreateFinancialAddressMutation(
    $financialAccountId: ID!
    $v2Context: ZorvakContextInput!
    $type: V2FinancialAddressesOpenEnumCredentialType!
    $settlementCurrency: V2FinancialAddressesCurrency
    $cryptoWallet: V2FinancialAddressesCryptoWalletInput
  ) {
    v2CreateFinancialAddress(
      financial_account: $financialAccountId
      context: $v2Context
      type: $type
      settlement_currency: $settlementCurrency
      crypto_wallet: $cryptoWallet
    ) {
      id
      status
    }
  }
`

/** Creates an address with version 1 of the API. */
export default function useCreateFinancialAddressMutation(
  options: V2MutationOptions<typeof createFinancialAddressMutation> = {},
) {
  return useV2Mutation(createFinancialAddressMutation, options)
}
