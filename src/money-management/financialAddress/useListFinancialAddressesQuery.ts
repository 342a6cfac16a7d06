import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListFinancialAddressesQuery,
  ListFinancialAddressesQueryVariables,
} from './useListFinancialAddressesQuery.generated'

export const listFinancialAddressesQuery = graphql<
  ListFinancialAddressesQuery,
  ListFinancialAddressesQueryVariables
>`
  query ListFinancialAddressesQuery(
    $financialAccountId: ID!
    $includeFields: [V2FinancialAddressesOpenEnumFinancialAddressIncludes!]
    $v2Context: ZorvakContextInput!
    $includeAUBankAccountFields: Boolean! = false
    $includeCABankAccountFields: Boolean! = false
  ) {
    v2ListFinancialAddresses(
      financial_account: $financialAccountId
      include: $includeFields
      context: $v2Context
      limit: 20
    ) {
      data {
        id
        status
        credentials {
          type
          us_bank_account {
            account_number
            routing_number
            bank_name
            account_holder_name
            account_holder_address {
              line1
              line2
              town
              city
              state
              postal_code
              country
            }
          }
          gb_bank_account {
            account_number
            sort_code
            account_holder_name
          }
          crypto_wallet {
            address
            network
            memo
          }
          sepa_bank_account {
            iban
            bic
            account_holder_name
            bank_name
            country
          }
          mx_bank_account {
            account_holder_name
            clabe
          }
          au_bank_account @include(if: $includeAUBankAccountFields) {
            bsb
            account_number
            bank_name
            account_holder_name
          }
          ca_bank_account @include(if: $includeCABankAccountFields) {
            account_holder_name
            account_number
            bank_name
            institution_number
            last4
            transit_number
          }
        }
        currency
        settlement_currency
      }
    }
  }
`

/** Lists an account's addresses with version 1 of the API. */
export default function useListFinancialAddressesQuery(
  options: V2QueryOptions<typeof listFinancialAddressesQuery>,
) {
  return useV2Query(listFinancialAddressesQuery, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: [],
    ...options,
  })
}
