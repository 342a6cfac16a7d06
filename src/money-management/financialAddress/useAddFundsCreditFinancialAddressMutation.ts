import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  AddFundsCreditFinancialAddressMutation,
  AddFundsCreditFinancialAddressMutationVariables,
} from './useAddFundsCreditFinancialAddressMutation.generated'

export const addFundsCreditFinancialAddressMutation = graphql<
  AddFundsCreditFinancialAddressMutation,
  AddFundsCreditFinancialAddressMutationVariables
>`
  mutation AddFundsCreditFinancialAddressMutation(
    $financialAddressID: ID!
    $amount: V2AmountInput!
    $network: V2FinancialAddressesOpenEnumMoneyMovementType!
    $v2Context: ZorvakContextInput!
  ) {
    v2CreditFinancialAddress(
      id: $financialAddressID
      amount: $amount
      network: $network
      context: $v2Context
    ) {
      __typename
    }
  }
`

/** Simulates an incoming payment to an address. */
export default function useAddFundsCreditFinancialAddressMutation(
  options: V2MutationOptions<typeof addFundsCreditFinancialAddressMutation> = {},
) {
  return useV2Mutation(addFundsCreditFinancialAddressMutation, { expectedErrors: [], ...options })
}
