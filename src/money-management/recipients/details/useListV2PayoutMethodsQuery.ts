import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListV2PayoutMethodsQuery,
  ListV2PayoutMethodsQueryVariables,
} from './useListV2PayoutMethodsQuery.generated'

export const listV2PayoutMethodsQuery = graphql<ListV2PayoutMethodsQuery, ListV2PayoutMethodsQueryVariables>`
  query ListV2PayoutMethodsQuery($v2Context: ZorvakContextInput!, $limit: Int = 10) {
    v2ListPayoutMethods(context: $v2Context, limit: $limit) {
      data {
        id
        object
        created
        type
        archived
        availablePayoutSpeeds: available_payout_speeds
        alternativeReference: alternative_reference {
          id
          type
        }
        bankAccount: bank_account {
          bankName: bank_name
          country
          last4
          supportedCurrencies: supported_currencies
          routingNumber: routing_number
          bankweaveAccount: bankweave_account
          enabledDeliverySchemes: enabled_delivery_schemes
        }
        card {
          last4
          expMonth: exp_month
          expYear: exp_year
          supportedCurrencies: supported_currencies
        }
        cryptoWallet: crypto_wallet {
          address
          memo
          network
        }
      }
      nextPage: next_page
    }
  }
`

/** With a recipient's token, the recipient's payout methods. */
export default function useListV2PayoutMethodsQuery(
  options: V2QueryOptions<typeof listV2PayoutMethodsQuery>,
) {
  return useV2Query(listV2PayoutMethodsQuery, options)
}
