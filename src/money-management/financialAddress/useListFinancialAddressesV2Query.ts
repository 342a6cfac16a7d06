import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListFinancialAddressesV2Query,
  ListFinancialAddressesV2QueryVariables,
} from './useListFinancialAddressesV2Query.generated'

export const listFinancialAddressesV2Query = graphql<
  ListFinancialAddressesV2Query,
  ListFinancialAddressesV2QueryVariables
>`
  query ListFinancialAddressesV2Query($financialAccountId: ID!, $v2Context: ZorvakContextInput!) {
    v2ListFinancialAddressesV2(financial_account: $financialAccountId, context: $v2Context) {
      data {
        id
        status
        type
        bank_account {
          type
          currency
          aba {
            account_number
            routing_number
            bic
            last4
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
          iban {
            iban
            bic
            last4
            bank_name
            account_holder_name
            country
          }
          sort_code {
            account_number
            sort_code
            iban
            bic
            last4
            account_holder_name
          }
          clabe {
            clabe
            account_holder_name
          }
          cpa {
            account_number
            bank_name
            bic
            institution_number
            last4
            transit_number
            account_holder_name
          }
          bsb {
            bsb
            account_number
            bic
            last4
            bank_name
            account_holder_name
          }
        }
        crypto_wallet {
          address
          network
          memo
        }
        settlement_currency
      }
    }
  }
`

/** Lists an account's addresses with version 2 of the API. */
export default function useListFinancialAddressesV2Query(
  options: V2QueryOptions<typeof listFinancialAddressesV2Query>,
) {
  return useV2Query(listFinancialAddressesV2Query, {
    fetchPolicy: 'cache-and-network',
    expectedErrors: [],
    ...options,
  })
}
