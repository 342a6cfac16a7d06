import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListExistingFinancialAddressCurrenciesQuery,
  ListExistingFinancialAddressCurrenciesQueryVariables,
} from './useListExistingFinancialAddressCurrenciesQuery.generated'

export const listExistingFinancialAddressCurrenciesQuery = graphql<
  ListExistingFinancialAddressCurrenciesQuery,
  ListExistingFinancialAddressCurrenciesQueryVariables
>`
  query ListExistingFinancialAddressCurrenciesQuery(
    $financialAccountId: ID!
    $useFinancialAddressV2Shape: Boolean!
    $v2Context: ZorvakContextInput!
  ) {
    legacyFinancialAddresses: v2ListFinancialAddresses(
      financial_account: $financialAccountId
      context: $v2Context
      limit: 50
    ) @skip(if: $useFinancialAddressV2Shape) {
      data {
        id
        status
        currency
      }
    }
    v2FinancialAddresses: v2ListFinancialAddressesV2(
      financial_account: $financialAccountId
      context: $v2Context
      limit: 50
    ) @include(if: $useFinancialAddressV2Shape) {
      data {
        id
        status
        type
        bankAccount: bank_account {
          currency
        }
      }
    }
  }
`

/** The currencies of an account's first 50 addresses, from either version of the API. */
export default function useListExistingFinancialAddressCurrenciesQuery(
  options: V2QueryOptions<typeof listExistingFinancialAddressCurrenciesQuery>,
) {
  return useV2Query(listExistingFinancialAddressCurrenciesQuery, {
    fetchPolicy: 'cache-and-network',
    ...options,
  })
}
