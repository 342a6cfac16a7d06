/*
 * Turns whatever a session load threw into one classification, then shapes that for analytics and
 * for the log. The classifier looks at the error's class first, then at the details a transport
 * error carries, and falls back to `unknown`. Both reporting functions take the result as given,
 * together with the phase of the request. `isUnauthorized` is narrower than the error type
 * `unauthorized`, so whether the session has ended must be read from the flag and not from the
 * type.
 */
import { AppLogger } from '@/observability/AppLogger'
import { extractApiErrorDetails } from '@/transport/errors/apiErrors'
import { classifyExpectedTransportFailure, getErrorMessage } from '@/transport/http/transportFailures'
import { APIError } from '../records/APIError'
import { SESSION_INFO_ENDPOINT } from '../records/fetchSessionInfo'
import { ValidationError } from '../records/parseResponse'
import type { SessionFetchError } from '../records/sessionContexts'

/** Why a session is being loaded. */
export type SessionRequestPhase =
  'initial_load' | 'account_switch' | 'testmode_refresh' | 'manual_refresh' | 'foreground_refresh'

export type SessionIdState = 'absent' | 'empty' | 'present'

export type SessionErrorClassification = {
  errorType: SessionFetchError['error_type']
  failureSource: SessionFetchError['failure_source']
  httpStatus?: number
  errorCode?: string | undefined
  errorMessage: string
  fieldName?: string
  /** The session has ended, and the user has to sign in again. */
  isUnauthorized: boolean
}

const unauthorizedCodes = [
  'permission_denied',
  'reauthentication_required',
  'session_expired',
  'session_invalid',
  'unauthorized',
]
const contractFields = ['enabled_feature_flags', 'enabled_gates', 'full_permission_set']

/**
 * The order decides: a `validation_error` code wins over its status, and an unauthorized code over
 * a 500. Without a telling code, 403 gives `unauthorized`, 503 gives `server_error`, and 404 or no
 * status gives `unknown`.
 */
function typeOf(code: string | undefined, status?: number): SessionFetchError['error_type'] {
  if (code === 'validation_error') return 'validation_error'
  if ((code && unauthorizedCodes.includes(code)) || status === 401 || status === 403) return 'unauthorized'
  if (status === 429 || code === 'rate_limited') return 'rate_limited'
  return status !== undefined && status >= 500 && Number.isFinite(status) ? 'server_error' : 'unknown'
}

export function classifySessionError(error: unknown): SessionErrorClassification {
  const errorMessage = error instanceof Error ? error.message : getErrorMessage(error)
  if (error instanceof APIError) {
    // A 403 gets the type `unauthorized` but leaves `isUnauthorized` false: one refused request
    // does not end the session, while a 401 does.
    const { status: httpStatus, code: errorCode } = error
    return {
      errorType: typeOf(errorCode, httpStatus),
      failureSource: 'request_error',
      httpStatus,
      errorCode,
      errorMessage,
      isUnauthorized: httpStatus === 401,
    }
  }
  if (error instanceof ValidationError) {
    const fieldName = contractFieldOf(error)
    return {
      errorType: 'validation_error',
      failureSource: fieldName ? 'feature_flag_contract' : 'response_validation',
      errorMessage,
      ...(fieldName && { fieldName }),
      isUnauthorized: false,
    }
  }
  // No status reaches `typeOf` from here, so `server_error` cannot result. A `network_error` is
  // left to the fallback below, since `typeOf` would call it `unknown`.
  const details = extractApiErrorDetails(error)
  if (details && details.code !== 'network_error') {
    return {
      // A reauthentication challenge has only a `message_code`. A user who declines it stays signed in.
      errorType: typeOf(details.code ?? details.messageCode),
      failureSource: 'request_error',
      errorCode: details.code,
      errorMessage: error instanceof Error ? error.message : (details.message ?? errorMessage),
      isUnauthorized: details.code !== undefined && unauthorizedCodes.includes(details.code),
    }
  }
  const isTransport = details !== undefined || classifyExpectedTransportFailure(error) !== undefined
  return {
    errorType: isTransport ? 'network_error' : 'unknown',
    failureSource: isTransport ? 'request_error' : 'unknown',
    errorMessage,
    isUnauthorized: false,
  }
}

/**
 * Only the first path segment counts: two issues under `enabled_gates` still name that field, but
 * one there and one under `full_permission_set` give `multiple`. Without a match the result is
 * undefined, and the classifier reports an ordinary response failure.
 */
function contractFieldOf({ issues }: ValidationError): string | undefined {
  const roots = new Set(
    issues.map(({ path }) => String(path[0])).filter((field) => contractFields.includes(field)),
  )
  return roots.size > 1 ? 'multiple' : [...roots][0]
}

export function toSessionFetchError(
  found: SessionErrorClassification,
  phase: SessionRequestPhase,
  sessionIdState: SessionIdState,
): SessionFetchError {
  // A test mode refresh is recorded as `manual_refresh`; the log keeps the original phase.
  return {
    error_type: found.errorType,
    failure_source: found.failureSource,
    request_phase: phase === 'testmode_refresh' ? 'manual_refresh' : phase,
    field_name: found.fieldName,
    http_status: found.httpStatus,
    error_code: found.errorCode,
    error_message: found.errorMessage,
    session_id_state: sessionIdState,
  }
}

export function logSessionError(
  found: SessionErrorClassification,
  phase: SessionRequestPhase,
  error: unknown,
): void {
  const fields = {
    endpoint: SESSION_INFO_ENDPOINT,
    request_phase: phase,
    error_type: found.errorType,
    failure_source: found.failureSource,
  }
  if (error instanceof APIError) {
    const { status, code, message } = error
    if (found.isUnauthorized)
      AppLogger.warn('Session is invalid, clearing session info', { ...fields, status, code })
    else AppLogger.warn('API error fetching session info', { ...fields, status, code, message })
  } else if (error instanceof ValidationError) {
    const text = found.fieldName
      ? 'Session info feature flag contract validation failed'
      : 'Session info validation failed'
    // An issue at `['account', 'users', 0]` is logged as `account.users.0`, and one with an empty
    // path as `<root>`. `String` also covers symbols, on which `join` would throw.
    const paths = error.issues.map(({ path }) => path.map(String).join('.') || '<root>')
    AppLogger.error(text, {
      ...fields,
      field_name: found.fieldName,
      message: error.message,
      validation_paths: paths,
    })
  } else {
    AppLogger.warn('Unknown error fetching session info', { ...fields, error })
  }
}
