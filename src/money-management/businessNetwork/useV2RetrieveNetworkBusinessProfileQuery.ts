import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  V2RetrieveNetworkBusinessProfileQuery,
  V2RetrieveNetworkBusinessProfileQueryVariables,
} from './useV2RetrieveNetworkBusinessProfileQuery.generated'

export const v2RetrieveNetworkBusinessProfileQuery = graphql<
  V2RetrieveNetworkBusinessProfileQuery,
  V2RetrieveNetworkBusinessProfileQueryVariables
>`
  query V2RetrieveNetworkBusinessProfileQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveNetworkBusinessProfile(id: $id, context: $v2Context) {
      id
      displayName: display_name
      username
    }
  }
`

/** Cache first: many rows may show the same profile. */
export default function useV2RetrieveNetworkBusinessProfileQuery(
  options: V2QueryOptions<typeof v2RetrieveNetworkBusinessProfileQuery>,
) {
  return useV2Query(v2RetrieveNetworkBusinessProfileQuery, {
    fetchPolicy: 'cache-first',
    expectedErrors: ['not_found'],
    ...options,
  })
}
