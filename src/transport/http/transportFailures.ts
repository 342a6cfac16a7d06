import { isPlainRecord } from './json'

/** Network failures that are expected and cannot be fixed in the app. */
export type TransportFailure =
  'offline' | 'host_unreachable' | 'timeout' | 'connection_lost' | 'connection_refused' | 'connection_failed'

/** Set on the error of an operation that was aborted because the user has to sign in again. */
export const REAUTH_ABORT_MARKER = 'abortedByReauth'

// The error messages of iOS, Android, browsers and Node. The first match wins.
const failures: [TransportFailure, RegExp][] = [
  [
    'offline',
    /appears to be offline|device is offline|not connected to the internet|no (internet|network) connection|ERR_INTERNET_DISCONNECTED|ENETUNREACH|ENETDOWN|network is unreachable/i,
  ],
  [
    'host_unreachable',
    /unable to resolve host|UnknownHostException|ENOTFOUND|EAI_AGAIN|EHOSTUNREACH|ERR_NAME_NOT_RESOLVED|ERR_ADDRESS_UNREACHABLE|no route to host|failed to connect to|could not connect to the server|host ?name could not be found/i,
  ],
  [
    'timeout',
    /ETIMEDOUT|SocketTimeoutException|(request|connection|operation|connect|socket|read) timed out/i,
  ],
  [
    'connection_lost',
    /ECONNRESET|connection (was lost|reset)|socket hang up|software caused connection abort|unexpected end of stream/i,
  ],
  ['connection_refused', /ECONNREFUSED|ERR_CONNECTION_REFUSED|connection refused/i],
  ['connection_failed', /network request failed|failed to fetch|fetch failed|^load failed$/i],
]

export function classifyExpectedTransportFailure(subject: unknown): TransportFailure | undefined {
  const text = describe(subject)
  return failures.find(([, pattern]) => pattern.test(text))?.[0]
}

/** Whether the app itself aborted the request, for example because the screen unmounted or the input changed. */
export function isCancelledRequest(error: unknown): boolean {
  if (isPlainRecord(error) && error.name === 'AbortError') return true
  return /^(aborted|cancell?ed)$|(operation|request) (was|has been) (aborted|cancell?ed)/i.test(
    getErrorMessage(error),
  )
}

/** Whether the user can fix the error: a declined card, or a 4xx with a message meant for the user. */
export function isUserCausedError(extensions: unknown): boolean {
  const error = isPlainRecord(extensions) ? extensions.error : undefined
  if (!isPlainRecord(error)) return false
  const { status, user_message: explanation } = error
  if (error.error_type === 'card_error' || status === 402) return true
  const isRefusal = typeof status === 'number' && status >= 400 && status < 500
  return isRefusal && typeof explanation === 'string' && explanation.trim() !== ''
}

export function isReauthAbortError(error: unknown): boolean {
  if (!isPlainRecord(error)) return false
  // The client may wrap the marked error in one of its own.
  return error[REAUTH_ABORT_MARKER] === true || isReauthAbortError(error.networkError)
}

export function getErrorMessage(error: unknown): string {
  if (typeof error === 'string') return error
  if (isPlainRecord(error) && typeof error.message === 'string') return error.message
  return String(error)
}

function describe(subject: unknown): string {
  if (!isPlainRecord(subject)) return getErrorMessage(subject)
  const { code, cause } = subject
  return [code, getErrorMessage(subject), cause && getErrorMessage(cause)].filter(Boolean).join(' ')
}
