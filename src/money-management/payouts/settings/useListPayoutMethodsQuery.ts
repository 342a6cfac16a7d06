import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListPayoutMethodsQuery,
  ListPayoutMethodsQueryVariables,
} from './useListPayoutMethodsQuery.generated'

export const listPayoutMethodsQuery = graphql<ListPayoutMethodsQuery, ListPayoutMethodsQueryVariables>`
  query ListPayoutMethodsQuery($v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(context: $v2Context) {
      data {
        id
        type
        archived
        bankAccount: bank_account {
          country
          supportedCurrencies: supported_currencies
          enabledDeliverySchemes: enabled_delivery_schemes
          bankName: bank_name
          last4
        }
        card {
          last4
          brandName: brand_name
          expMonth: exp_month
          expYear: exp_year
          supportedCurrencies: supported_currencies
        }
        networkBusinessProfileWallet: network_business_profile_wallet {
          networkBusinessProfile: network_business_profile
        }
      }
    }
  }
`

/** The business's own payout methods. */
export default function useListPayoutMethodsQuery(options: V2QueryOptions<typeof listPayoutMethodsQuery>) {
  return useV2Query(listPayoutMethodsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
