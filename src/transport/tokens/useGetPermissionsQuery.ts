import { graphql } from '@wisp/data'
import { useV2Query } from '../gateway/classic/useV2Query'
import type { V2QueryOptions } from '../gateway/classic/v2Types'
import type { GetPermissionsQuery, GetPermissionsQueryVariables } from './useGetPermissionsQuery.generated'

export const getPermissionsQuery = graphql<GetPermissionsQuery, GetPermissionsQueryVariables>`
  query GetPermissionsQuery($v2Context: ZorvakContextInput!) {
    inlineRetrieveUserPermissions(compartmentId: null, context: $v2Context) {
      permissions
    }
  }
`

const defaults = { notifyOnNetworkStatusChange: true, expectedErrors: ['unauthorized'] }

/** What the user may do in the compartment of the token. */
export default function useGetPermissionsQuery(options: V2QueryOptions<typeof getPermissionsQuery>) {
  return useV2Query(getPermissionsQuery, { ...defaults, ...options })
}
