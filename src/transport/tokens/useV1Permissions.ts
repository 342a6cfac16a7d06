import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { grantedV1Permissions } from './permissions/grantedV1Permissions'
import useMobileV1PermissionsQuery, { type mobileV1PermissionsQuery } from './useMobileV1PermissionsQuery'
import { useQueryRetry, useQueryRetryOnNetworkError } from './useQueryRetry'
import { permissionPollInterval, useVisiblePolling } from './useVisiblePolling'

const maxRetries = 2
const none: readonly string[] = []
/** Tells a screen that a missing permission may still be granted. */
const unknown: readonly string[] = ['v1_permissions_unknown']

/** The REST operations that the user may run in the current account; only a marker until loaded. */
export function useV1Permissions(
  options: V1QueryOptions<typeof mobileV1PermissionsQuery>,
): readonly string[] {
  const query = useMobileV1PermissionsQuery({ ...options, pollInterval: permissionPollInterval })
  useVisiblePolling(query, permissionPollInterval, options.skip ?? false)
  useQueryRetryOnNetworkError(query, maxRetries)
  // The REST API's own failures, such as a busy server, arrive as GraphQL errors and are retried here.
  useQueryRetry({ result: query, maxRetries, additionalRetryCondition: () => false })
  const user = query.data?.ajaxCurrentUserRetrieve
  if (user?.__typename === 'OpenapiDeletedUser') return none
  return Array.isArray(user?.permissionSet) ? grantedV1Permissions(user.permissionSet) : unknown
}
