import { graphql } from '@wisp/data'
import { useV2Query } from '../gateway/classic/useV2Query'
import type { V2QueryOptions } from '../gateway/classic/v2Types'
import { workspaceFragment } from './compartmentFragments'
import type {
  V2RetrieveWorkspaceQuery,
  V2RetrieveWorkspaceQueryVariables,
} from './useV2RetrieveWorkspaceQuery.generated'

export const v2RetrieveWorkspaceQuery = graphql<V2RetrieveWorkspaceQuery, V2RetrieveWorkspaceQueryVariables>`
  query V2RetrieveWorkspaceQuery($v2Context: ZorvakContextInput!) {
    v2RetrieveWorkspace(context: $v2Context) {
      id
      ...WorkspaceFragment
    }
  }
  ${workspaceFragment}
`

export default function useV2RetrieveWorkspaceQuery(
  options: V2QueryOptions<typeof v2RetrieveWorkspaceQuery>,
) {
  return useV2Query(v2RetrieveWorkspaceQuery, { notifyOnNetworkStatusChange: true, ...options })
}
