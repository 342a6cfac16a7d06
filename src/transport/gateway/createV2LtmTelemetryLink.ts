/*
 * Passes each operation on unchanged and, when its v2Context variable is an object, first reports
 * an analytics event for it.
 */
import { ApolloLink } from '@apollo/client'
import type { OperationContext } from '@wisp/data'

/** Tracks the compartment that each operation runs in. */
export function createV2LtmTelemetryLink(): ApolloLink {
  return new ApolloLink((operation, forward) => {
    const context = operation.variables['v2Context'] as Record<string, unknown> | null | undefined
    if (typeof context === 'object' && context !== null) {
      const { observabilityFns } = operation.getContext() as OperationContext
      // The first name present wins, even with an empty value: { id: 'acct', compartmentId: '' }
      // is recorded as ''. With none present, compartment_id is undefined.
      const key = ['compartmentId', 'compartment_id', 'id'].find((name) => name in context)
      observabilityFns?.analytics.action('v2_ltm_graphql', {
        operation_name: operation.operationName || 'unknown',
        is_test_url: String(Boolean(globalThis.location?.pathname?.includes('/test/'))),
        compartment_id: key && context[key],
      })
    }
    return forward(operation)
  })
}
