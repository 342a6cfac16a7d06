import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  GetAccessibleEnvironmentsQuery,
  GetAccessibleEnvironmentsQueryVariables,
} from './useGetAccessibleEnvironmentsQuery.generated'

export const getAccessibleEnvironmentsQuery = graphql<
  GetAccessibleEnvironmentsQuery,
  GetAccessibleEnvironmentsQueryVariables
>`
  query GetAccessibleEnvironmentsQuery($liveCompartmentParentId: String!, $v2Context: ZorvakContextInput!) {
    v2GetUserAccessibleSandboxes(
      live_compartment_parent_id: $liveCompartmentParentId
      include_legacy_testmode: true
      include_is_tillbook_accessible: true
      context: $v2Context
    ) {
      organizations {
        cache_context_key
        id
        name
        workspaces {
          cache_context_key
          id
          icon
          name
          merchant_id
          is_tillbook_accessible
          is_legacy_testmode_compartment
        }
      }
      workspaces {
        cache_context_key
        id
        icon
        name
        merchant_id
        is_tillbook_accessible
        is_legacy_testmode_compartment
      }
      v1_backing_merchant_legacy_testmode
    }
  }
`

export default function useGetAccessibleEnvironmentsQuery(
  options: V2QueryOptions<typeof getAccessibleEnvironmentsQuery>,
) {
  return useV2Query(getAccessibleEnvironmentsQuery, options)
}
