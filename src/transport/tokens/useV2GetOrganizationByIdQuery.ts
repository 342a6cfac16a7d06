import { graphql } from '@wisp/data'
import { useV2Query } from '../gateway/classic/useV2Query'
import type { V2QueryOptions } from '../gateway/classic/v2Types'
import { organizationFragment } from './compartmentFragments'
import type {
  V2GetOrganizationByIdQuery,
  V2GetOrganizationByIdQueryVariables,
} from './useV2GetOrganizationByIdQuery.generated'

export const v2GetOrganizationByIdQuery = graphql<
  V2GetOrganizationByIdQuery,
  V2GetOrganizationByIdQueryVariables
>`
  query V2GetOrganizationByIdQuery($orgId: ID!, $v2Context: ZorvakContextInput!) {
    v2GetOrganizationById(id: $orgId, context: $v2Context) {
      id
      ...OrganizationFragment
    }
  }
  ${organizationFragment}
`

export default function useV2GetOrganizationByIdQuery(
  options: V2QueryOptions<typeof v2GetOrganizationByIdQuery>,
) {
  return useV2Query(v2GetOrganizationByIdQuery, { notifyOnNetworkStatusChange: true, ...options })
}
