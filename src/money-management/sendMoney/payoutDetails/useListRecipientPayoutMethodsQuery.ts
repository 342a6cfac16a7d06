import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListRecipientPayoutMethodsQuery,
  ListRecipientPayoutMethodsQueryVariables,
} from './useListRecipientPayoutMethodsQuery.generated'

export const listRecipientPayoutMethodsQuery = graphql<
  ListRecipientPayoutMethodsQuery,
  ListRecipientPayoutMethodsQueryVariables
>`
  query ListRecipientPayoutMethodsQuery($v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(context: $v2Context) {
      data {
        id
        type
        archived
        usageStatus: usage_status {
          payments
        }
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
          supportedCurrencies: supported_currencies
        }
        networkBusinessProfileWallet: network_business_profile_wallet {
          networkBusinessProfile: network_business_profile
        }
      }
    }
  }
`

/** Needs the recipient's token: with the business's own it returns where the business itself is paid. */
export default function useListRecipientPayoutMethodsQuery(
  options: V2QueryOptions<typeof listRecipientPayoutMethodsQuery>,
) {
  return useV2Query(listRecipientPayoutMethodsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
