/*
 * Turns the record of a failed request into fields for analytics, or into null when the failure is
 * not to be tracked. The error type is settled first, since the failure source is derived from it
 * when nothing more specific is known. Values that a caller has already set win over derived ones.
 * The free error message is matched against patterns and never copied into the result.
 */
import { normalizeRequestRoute } from './normalizeRequestRoute'
import { classifyExpectedTransportFailure } from './transportFailures'

export type RequestErrorType =
  | 'validation_error'
  | 'rate_limited'
  | 'unauthorized'
  | 'server_error'
  | 'network_error'
  | 'graphql_response_error'
  | 'unknown'

export type RequestFailureSource =
  | 'auth_context'
  | 'offline'
  | 'host_unreachable'
  | 'network_error'
  | 'response_contract'
  | 'backend_server'
  | 'backend_response'
  | 'unknown'

export type RequestFetchError = {
  transport: 'rest' | 'graphql'
  input: unknown
  method?: string
  operationName?: string
  httpStatus?: number
  errorCode?: string
  /** Never sent as is: it only selects one of a few fixed labels. */
  errorMessage?: string
  errorType?: RequestErrorType
  failureSource?: RequestFailureSource
  errorCount?: number
  validationError?: { issues: readonly { code?: string }[] }
}

const untrackedRoutes = ['/ajax/tillbook/account', '/ajax/extend_sca_ninety_day_timeout']

const unauthorizedCodes = [
  'permission_denied',
  'reauthentication_required',
  'session_expired',
  'unauthorized',
]

const liveModeCodes = ['livemode_request_from_testmode_merchant', 'livemode_mismatch']

// The first match wins.
const messageLabels: [RegExp, string][] = [
  [/\bETIMEDOUT\b/i, 'Request timed out'],
  [/\bECONNREFUSED\b/i, 'Connection refused'],
  [/\bECONNRESET\b/i, 'Connection reset'],
  [/network request failed/i, 'Network request failed'],
  [/fetch failed/i, 'Fetch failed'],
  [/request failed/i, 'Request failed'],
  [/connection was lost/i, 'Connection lost'],
  [/unable to resolve host/i, 'Unable to resolve host'],
  [/aborted/i, 'Request aborted'],
]

/** The analytics fields for a failed request, or null if it should not be tracked. */
export function buildRequestFetchErrorMetadata(record: RequestFetchError): Record<string, unknown> | null {
  const { transport, method, operationName, httpStatus, errorCode, errorCount } = record
  const route = normalizeRequestRoute(record.input)
  // Compared after normalizing, so the entries in `untrackedRoutes` must be written in the form
  // that `normalizeRequestRoute` returns.
  if (untrackedRoutes.includes(route)) return null

  const errorType = resolveRequestFetchErrorType(record)
  // The resolved type replaces the record's own, which may be undefined. Otherwise a plain 503
  // would end up with the source "unknown" instead of "backend_server".
  const failureSource = resolveFailureSource({ ...record, errorType })
  if (failureSource === 'offline' || failureSource === 'host_unreachable') return null

  const message = getMessageLabel(record)
  // Absent values are left out instead of being sent as undefined. An error count of 0 is dropped
  // too, and so is the code of a network error.
  return {
    transport,
    route,
    error_type: errorType,
    ...(method !== undefined && { method: method.toUpperCase() }),
    ...(operationName && { operation_name: operationName }),
    ...(httpStatus !== undefined && { http_status: httpStatus }),
    ...(errorCode && errorType !== 'network_error' && { error_code: errorCode }),
    ...(message && { error_message: message }),
    failure_source: failureSource,
    ...(errorCount && errorCount > 0 && { error_count: errorCount }),
  }
}

export function resolveRequestFetchErrorType({
  errorType,
  errorCode,
  httpStatus,
}: Pick<RequestFetchError, 'errorType' | 'errorCode' | 'httpStatus'>): RequestErrorType {
  if (errorType) return errorType
  // A known code says more than the status, so it is checked first: "validation_error" with status
  // 500 stays a validation error.
  if (errorCode === 'validation_error' || errorCode === 'rate_limited') return errorCode
  if (errorCode && unauthorizedCodes.includes(errorCode)) return 'unauthorized'
  if (httpStatus === 401 || httpStatus === 403) return 'unauthorized'
  if (httpStatus === 429) return 'rate_limited'
  // `isFinite` is false for undefined and NaN, which makes the assertion after it hold. A 404
  // without a known code gives "unknown".
  return Number.isFinite(httpStatus) && httpStatus! >= 500 ? 'server_error' : 'unknown'
}

export function resolveFailureSource({
  failureSource,
  errorCode = '',
  errorMessage = '',
  errorType,
}: Pick<
  RequestFetchError,
  'failureSource' | 'errorCode' | 'errorMessage' | 'errorType'
>): RequestFailureSource {
  if (failureSource) return failureSource
  if (liveModeCodes.includes(errorCode)) return 'auth_context'
  // Either the code or the message may reveal the failure, so both are searched as one text. The
  // empty defaults keep the word "undefined" out of it.
  const failure = classifyExpectedTransportFailure(`${errorCode} ${errorMessage}`)
  if (failure === 'offline' || failure === 'host_unreachable') return failure
  switch (errorType) {
    case 'network_error':
      return 'network_error'
    case 'validation_error':
      return 'response_contract'
    case 'server_error':
      return 'backend_server'
    case 'unauthorized':
    case 'rate_limited':
    case 'graphql_response_error':
      return 'backend_response'
    default:
      return 'unknown'
  }
}

function getMessageLabel({ validationError, errorMessage = '' }: RequestFetchError): string | undefined {
  if (validationError) {
    // Duplicates are removed and the codes sorted, so that the same set of problems always gives
    // the same label: "b", "a", none and "a" become "a, b, unknown".
    const codes = new Set(validationError.issues.map(({ code = 'unknown' }) => code))
    return `Response validation failed: ${[...codes].sort().join(', ')}`
  }
  return messageLabels.find(([pattern]) => pattern.test(errorMessage))?.[1]
}
