import { graphql } from '@wisp/data'
import { useV2LazyQuery } from '@/transport/gateway/classic/useV2LazyQuery'
import type { V2LazyQueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListV2OutboundDestinationsLazyQuery,
  ListV2OutboundDestinationsLazyQueryVariables,
} from './useListV2OutboundDestinationsLazyQuery.generated'

export const listV2OutboundDestinationsLazyQuery = graphql<
  ListV2OutboundDestinationsLazyQuery,
  ListV2OutboundDestinationsLazyQueryVariables
>`
  query ListV2OutboundDestinationsLazyQuery($limit: Int = 1, $v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(limit: $limit, context: $v2Context) {
      data {
        id
        type
        bankAccount: bank_account {
          country
        }
        usageStatus: usage_status {
          payments
        }
      }
    }
  }
`

/** The first payout method of the token's account, unless `limit` asks for more. */
export default function useListV2OutboundDestinationsLazyQuery(
  options?: V2LazyQueryOptions<typeof listV2OutboundDestinationsLazyQuery>,
) {
  return useV2LazyQuery(listV2OutboundDestinationsLazyQuery, {
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
    ...options,
  })
}
