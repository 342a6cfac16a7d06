import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CreateFinancialAddressV2Mutation,
  CreateFinancialAddressV2MutationVariables,
} from './useCreateFinancialAddressV2Mutation.generated'

export const createFinancialAddressV2Mutation = graphql<
  CreateFinancialAddressV2Mutation,
  CreateFinancialAddressV2MutationVariables
>`
  mutation CreateFinancialAddressV2Mutation(
    $financialAccountId: ID!
    $v2Context: ZorvakContextInput!
    $type: V2FinancialAddressesOpenEnumFinancialAddressType!
    $settlementCurrency: V2FinancialAddressesCurrency
    $bankAccount: V2FinancialAddressesBankAccountRequestPropertiesInput
    $cryptoWallet: V2FinancialAddressesCryptoWalletRequestPropertiesInput
  ) {
    v2CreateFinancialAddressV2(
      financial_account: $financialAccountId
      context: $v2Context
      type: $type
      settlement_currency: $settlementCurrency
      bank_account: $bankAccount
      crypto_wallet: $cryptoWallet
    ) {
      id
      status
    }
  }
`

/** Creates an address with version 2 of the API. */
export default function useCreateFinancialAddressV2Mutation(
  options: V2MutationOptions<typeof createFinancialAddressV2Mutation> = {},
) {
  return useV2Mutation(createFinancialAddressV2Mutation, options)
}
