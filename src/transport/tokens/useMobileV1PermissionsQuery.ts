import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  MobileV1PermissionsQuery,
  MobileV1PermissionsQueryVariables,
} from './useMobileV1PermissionsQuery.generated'

export const mobileV1PermissionsQuery = gql<MobileV1PermissionsQuery, MobileV1PermissionsQueryVariables>`
  query MobileV1PermissionsQuery($v1Context: V1ContextInput!) {
    ajaxCurrentUserRetrieve(v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/current_user_retrieve") {
      __typename
      ... on OpenapiUser {
        id
        object
        permissionSet: permission_set
      }
    }
  }
`

/** What the signed-in user may do in the current business. */
export default function useMobileV1PermissionsQuery(
  options: V1QueryOptions<typeof mobileV1PermissionsQuery>,
) {
  return useV1Query(mobileV1PermissionsQuery, options)
}
