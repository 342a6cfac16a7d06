import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  GetNearestLiveEnvironmentQuery,
  GetNearestLiveEnvironmentQueryVariables,
} from './useGetNearestLiveEnvironmentQuery.generated'

export const getNearestLiveEnvironmentQuery = graphql<
  GetNearestLiveEnvironmentQuery,
  GetNearestLiveEnvironmentQueryVariables
>`
  query GetNearestLiveEnvironmentQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2GetNearestLivemodeParentCompartmentAttributes(
      id: $id
      include_v1_backing_merchant_le_country: false
      context: $v2Context
    ) {
      workspace_id
      organization_id
      name
      v1_backing_merchant_live_parent
    }
  }
`

export default function useGetNearestLiveEnvironmentQuery(
  options: V2QueryOptions<typeof getNearestLiveEnvironmentQuery>,
) {
  return useV2Query(getNearestLiveEnvironmentQuery, options)
}
