import { graphql } from '@wisp/data'
import { useRegisterRefetchableQuery } from '@wisp/data/refetch/RefetchableQueryContext'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListOutboundDestinationsBanksQuery,
  ListOutboundDestinationsBanksQueryVariables,
} from './useListOutboundDestinationsBanksQuery.generated'

export const listOutboundDestinationsBanksQuery = graphql<
  ListOutboundDestinationsBanksQuery,
  ListOutboundDestinationsBanksQueryVariables
>`
  query ListOutboundDestinationsBanksQuery($v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(context: $v2Context, limit: 20) {
      data {
        id
        bankAccount: bank_account {
          country
          bankName: bank_name
        }
      }
    }
  }
`

export default function useListOutboundDestinationsBanksQuery(
  options: V2QueryOptions<typeof listOutboundDestinationsBanksQuery>,
) {
  useRegisterRefetchableQuery(listOutboundDestinationsBanksQuery)
  return useV2Query(listOutboundDestinationsBanksQuery, {
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
    ...options,
  })
}
