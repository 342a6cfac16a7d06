import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  V1AccountCapabilityQuery,
  V1AccountCapabilityQueryVariables,
} from './useV1AccountCapabilityQuery.generated'

export const v1AccountCapabilityQuery = gql<V1AccountCapabilityQuery, V1AccountCapabilityQueryVariables>`
  query V1AccountCapabilityQuery($accountId: String!, $capability: String!, $v1Context: V1ContextInput!) {
    v1AccountsAccountCapabilitiesCapability(
      input: { account: $accountId, capability: $capability }
      v1Context: $v1Context
    ) @rest(method: "GET", runtimePath: "/v1/accounts/:account/capabilities/:capability") {
      id
      requested
      status
      requirements {
        currentlyDue: currently_due
        pendingVerification: pending_verification
      }
    }
  }
`

/** One capability of the business. */
export default function useV1AccountCapabilityQuery(
  options: V1QueryOptions<typeof v1AccountCapabilityQuery>,
) {
  return useV1Query(v1AccountCapabilityQuery, {
    expectedErrors: ['capability_country_not_supported', 'capability_unknown'],
    ...options,
  })
}
