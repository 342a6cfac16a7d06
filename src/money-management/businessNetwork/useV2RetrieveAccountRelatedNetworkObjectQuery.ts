import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  V2RetrieveAccountRelatedNetworkObjectQuery,
  V2RetrieveAccountRelatedNetworkObjectQueryVariables,
} from './useV2RetrieveAccountRelatedNetworkObjectQuery.generated'

export const v2RetrieveAccountRelatedNetworkObjectQuery = graphql<
  V2RetrieveAccountRelatedNetworkObjectQuery,
  V2RetrieveAccountRelatedNetworkObjectQueryVariables
>`
  query V2RetrieveAccountRelatedNetworkObjectQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2SecondaryRoutingOfRetrieveAccount(id: $id, context: $v2Context) {
      id
      relatedNetworkObject: related_network_object {
        networkBusinessProfile: network_business_profile
      }
    }
  }
`

/** Finds the id of another business's profile from the id of its account. */
export default function useV2RetrieveAccountRelatedNetworkObjectQuery(
  options: V2QueryOptions<typeof v2RetrieveAccountRelatedNetworkObjectQuery>,
) {
  return useV2Query(v2RetrieveAccountRelatedNetworkObjectQuery, {
    fetchPolicy: 'cache-first',
    expectedErrors: ['not_found', 'forbidden'],
    ...options,
  })
}
