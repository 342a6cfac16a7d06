import { getFirstGraphQLError } from '@/transport/errors/apiErrors'
import { getErrorStatus } from '@/transport/errors/graphQLErrorKinds'
import { isReauthAbortError } from '@/transport/http/transportFailures'
import type { GraphQlErrorRecord } from '@wisp/data/operationContext'

/** What the server says to a retry while the first request is still running. */
const CONFLICT = 409

/** Whether the money may have gone back all the same: only a plain refusal says that it did not. */
export function isOutcomeUnknown(error: unknown): boolean {
  if (isReauthAbortError(error)) return false
  const refusal = getFirstGraphQLError(error) as GraphQlErrorRecord | undefined
  const status = refusal && getErrorStatus(refusal)
  return status === undefined || status <= 0 || status === CONFLICT || status >= 500
}
