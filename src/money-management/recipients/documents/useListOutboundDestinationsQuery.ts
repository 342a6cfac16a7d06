import { graphql } from '@wisp/data'
import { useRegisterRefetchableQuery } from '@wisp/data/refetch/RefetchableQueryContext'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import {
  v2ApplePayFragment,
  v2CardFragment,
  v2CryptoWalletFragment,
  v2OutboundDestinationFragment,
  v2PixFragment,
} from './destinationFragments'
import type {
  ListOutboundDestinationsQuery,
  ListOutboundDestinationsQueryVariables,
} from './useListOutboundDestinationsQuery.generated'

export const listOutboundDestinationsQuery = graphql<
  ListOutboundDestinationsQuery,
  ListOutboundDestinationsQueryVariables
>`
  query ListOutboundDestinationsQuery($v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(context: $v2Context) {
      data {
        id
        created
        ...V2OutboundDestinationFragment
        ...V2CardFragment
        ...V2ApplePayFragment
        ...V2CryptoWalletFragment
        ...V2PixFragment
      }
    }
  }
  ${v2OutboundDestinationFragment}
  ${v2CardFragment}
  ${v2ApplePayFragment}
  ${v2CryptoWalletFragment}
  ${v2PixFragment}
`

/** The payout methods of the token's account. With a recipient's token, those of the recipient. */
export default function useListOutboundDestinationsQuery(
  options: V2QueryOptions<typeof listOutboundDestinationsQuery>,
) {
  useRegisterRefetchableQuery(listOutboundDestinationsQuery)
  return useV2Query(listOutboundDestinationsQuery, {
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
    ...options,
  })
}
