import { ApolloError, type GraphQlErrorRecord, unstable_DataNetworkError } from '@wisp/data'
import { isReauthAbortError } from '../http/transportFailures'
import { getErrorStatus, getHttpStatus } from './graphQLErrorKinds'

/**
 * - "refused": the endpoint looked at the request and said no.
 * - "blocked": stopped before the endpoint (permissions, rate limit, app version). Says nothing about earlier requests
 *   with the same idempotency key, because the key was never looked up.
 * - "unauthenticated": blocked, and the transport has asked the user to prove their identity.
 * - "unknown": the request may have taken effect.
 */
export type FailureKind = 'refused' | 'blocked' | 'unauthenticated' | 'unknown'

/** 408 is a timeout; 409 is the response to a retry while the first request is still running. */
const inconclusiveStatuses = [408, 409]
const blockingStatuses = [403, 404, 429]
const blockingCodes = /forbidden|unauthorized|rate_limit|killswitch_active|incompatible_app_version/
const serverFailureCodes =
  /internal|unexpected|unknown|unavailable|timeout|timed_out|deadline|(api|server|network)_error|could_not_get_error_code/

/** Whether a failed mutation may still have taken effect. Only a clear rejection rules that out. */
export const isOutcomeUnknown = (error: unknown): boolean => classifyFailure(error) === 'unknown'

export function classifyFailure(error: unknown): FailureKind {
  const errors: unknown = error instanceof ApolloError ? error.graphQLErrors : error
  const kinds = Array.isArray(errors) ? (errors as GraphQlErrorRecord[]).map(classifyGraphQLFailure) : []
  if (kinds.includes('unknown')) return 'unknown'
  if (kinds.includes('unauthenticated') || isReauthAbortError(error)) return 'unauthenticated'
  if (kinds.length > 0) return kinds.includes('blocked') ? 'blocked' : 'refused'
  // The gateway's endpoints refuse inside a 200 response, so an HTTP error comes from something in front of them. Over
  // REST, a page of HTML may have replaced the endpoint's own response.
  const failure = error instanceof ApolloError ? error.networkError : undefined
  const status = failure instanceof unstable_DataNetworkError ? undefined : getHttpStatus(failure)
  return status !== undefined && isRefusalStatus(status) ? 'blocked' : 'unknown'
}

function classifyGraphQLFailure(error: GraphQlErrorRecord): FailureKind {
  const details = error.extensions?.error
  // The mutation ran; only a field of its result failed.
  if (error.path && error.path.length > 1) return 'unknown'
  // Some request with this key has taken effect.
  if ([details?.code, details?.error_type].includes('idempotency_error')) return 'unknown'

  const httpStatus = getErrorStatus(error)
  if (httpStatus === 401) return 'unauthenticated'
  // A gateway error comes with HTTP 200. Its own status decides, and without one its code.
  const status = httpStatus === 200 ? details?.endpointStatus : httpStatus
  const codes = [details?.code, details?.error_type].join(' ').trim()
  const isRefusal = status === undefined ? codes && !serverFailureCodes.test(codes) : isRefusalStatus(status)
  if (!isRefusal) return 'unknown'
  // An endpoint says why it refuses. A bare status comes from something in front of it.
  if (!codes && !details?.message) return 'blocked'
  return blockingStatuses.includes(status ?? 0) || status === 401 || blockingCodes.test(codes)
    ? 'blocked'
    : 'refused'
}

const isRefusalStatus = (status: number) =>
  status >= 400 && status < 500 && !inconclusiveStatuses.includes(status)
