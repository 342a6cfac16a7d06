import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrievePayoutMethodQuery,
  RetrievePayoutMethodQueryVariables,
} from './useRetrievePayoutMethodQuery.generated'

export const retrievePayoutMethodQuery = graphql<
  RetrievePayoutMethodQuery,
  RetrievePayoutMethodQueryVariables
>`
  query RetrievePayoutMethodQuery($v2Context: ZorvakContextInput!, $id: ID!) {
    v2RetrievePayoutMethod(context: $v2Context, id: $id) {
      id
      created
      type
      apple_pay {
        last4
      }
      bank_account {
        bank_name
        last4
        routing_number
        country
        bank_account_type
        supported_currencies
      }
      card {
        brand_name
        last4
        exp_month
        exp_year
        funding
        issuer_country
      }
      crypto_wallet {
        address
        network
      }
      pix {
        pix_key
      }
    }
  }
`

/** The full record of a payout method, of which a payout carries only a short copy. */
export default function useRetrievePayoutMethodQuery(
  options: V2QueryOptions<typeof retrievePayoutMethodQuery>,
) {
  return useV2Query(retrievePayoutMethodQuery, { expectedErrors: [], ...options })
}
