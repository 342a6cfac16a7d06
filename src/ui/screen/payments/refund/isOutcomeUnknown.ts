import { getFirstGraphQLError } from '@/transport/errors/apiErrors'
import { getErrorStatus } from '@/transport/errors/graphQLErrorKinds'
import { isReauthAbortError } from '@/transport/http/transportFailures'
import type { GraphQlErrorRecord } from '@wisp/data/operationContext'

/** Whether the money may have gone back all the same: only a plain refusal says that it did not. */
export function isOutcomeUnknown(error: unknown): boolean {
  if (isReauthAbortError(error)) return false
  const refusal = getFirstGraphQLError(error) as GraphQlErrorRecord | undefined
  const status = refusal && getErrorStatus(refusal)
  return status === undefined || status <= 0 || status >= 500
}
