/*
 * Turns failed requests into `request_fetch_error` analytics events. Error statuses, thrown errors
 * and bodies that fail validation enter through separate functions and all end in
 * `trackRequestFetchError`, which sends the event without making the caller wait. Thrown errors
 * are filtered first: cancelled requests are dropped, and so are GraphQL network failures that
 * repeat one tracked within the last ten seconds.
 */
import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { AppLogger } from '@/observability/AppLogger'
import {
  buildRequestFetchErrorMetadata,
  resolveFailureSource,
  type RequestFetchError,
} from './buildRequestFetchErrorMetadata'
import { normalizeRequestRoute } from './normalizeRequestRoute'
import { getErrorMessage, isCancelledRequest } from './transportFailures'

/**
 * In milliseconds.
 */
const dedupeWindow = 10_000

/** When each kind of GraphQL network failure was last tracked: one lost connection fails a whole screen at once. */
const lastTracked = new Map<string, number>()

export function trackRequestFetchError(record: RequestFetchError): void {
  const metadata = buildRequestFetchErrorMetadata(record)
  // The builder returns null for failures that are not worth an event, such as a device that is
  // offline.
  if (!metadata) return
  trackAnalyticsEvent('request_fetch_error', metadata).catch((error: unknown) => {
    AppLogger.warn('[Analytics] Failed to track request_fetch_error', error)
  })
}

export function shouldTrackHttpStatus(status: number): boolean {
  // Other 4xx statuses, such as 404, give no event.
  return [401, 403, 429].includes(status) || status >= 500
}

type Answered = Pick<RequestFetchError, 'transport' | 'input' | 'method'> & { response: Response }

export function trackRequestFetchResponseError({ response, ...request }: Answered): void {
  if (shouldTrackHttpStatus(response.status)) {
    trackRequestFetchError({ ...request, httpStatus: response.status })
  }
}

type Thrown = Omit<RequestFetchError, 'errorCount' | 'validationError'> & { error: unknown }

export function trackRequestFetchThrownError({ error, ...request }: Thrown): void {
  if (isCancelledRequest(error)) return
  const failure: RequestFetchError = {
    ...request,
    errorMessage: request.errorMessage ?? getErrorMessage(error),
    errorType: request.errorType ?? (request.httpStatus === undefined ? 'network_error' : undefined),
  }
  // Set before the repeat check, because the source is part of that check's key.
  if (failure.errorType === 'network_error') failure.failureSource = resolveFailureSource(failure)
  if (!isRepeated(failure)) trackRequestFetchError(failure)
}

/** For a response whose body does not match the expected schema. */
export function trackJsonParseFailure(
  input: unknown,
  validationError: NonNullable<RequestFetchError['validationError']>,
): void {
  trackRequestFetchError({ transport: 'rest', input, errorType: 'validation_error', validationError })
}

function isRepeated(failure: RequestFetchError): boolean {
  const { transport, input, httpStatus, operationName, errorType, failureSource } = failure
  // REST failures, and those that got an HTTP status, never count as repeated.
  if (transport !== 'graphql' || httpStatus !== undefined || errorType !== 'network_error') return false
  const key = [normalizeRequestRoute(input), operationName || '<unknown>', errorType, failureSource].join('|')
  const now = Date.now()
  // An unseen key counts as infinitely old. Repeats leave the stored time alone, so a failure that
  // goes on is tracked again once the window ends.
  if (now - (lastTracked.get(key) ?? -Infinity) < dedupeWindow) return true
  lastTracked.set(key, now)
  // Drops expired keys so that the map does not keep growing. The key just set has age 0 and
  // stays.
  for (const [other, time] of lastTracked) if (now - time >= dedupeWindow) lastTracked.delete(other)
  return false
}
