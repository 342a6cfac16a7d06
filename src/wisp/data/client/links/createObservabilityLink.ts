/*
 * Wraps each operation in an observable that forwards it, watches the first outcome and passes it
 * on. The request source header is added before forwarding, so that the links further down see it.
 * Each subscription gets its own report and its own tracking, and tracking ends on a result, an
 * error or an unsubscribe, whichever comes first.
 */
import { ApolloLink, Observable } from '@apollo/client'
import { excludeFromCrashReports } from '@/observability/excludeFromCrashReports'
import { linkLevelTracking } from '../../classic/trackingSwitch'
import { type GraphQlErrorRecord, getOperationContext } from '../../operationContext'
import { getOperationInformation } from '../../report/describeOperation'
import { OperationReport } from '../../report/OperationReport'
import { getRequestSourceHeader, REQUEST_SOURCE_HEADER } from '../../requestSource'
import { calculateOperationCacheKey } from './createPrefetchLink'

/** Adds the request source header, times each operation and reports its outcome. Results pass through unchanged. */
export function createObservabilityLink(): ApolloLink {
  // Shared by all operations of this link, so two runs of the same query get different ids, such
  // as `BalanceQuery-0` and `BalanceQuery-1`.
  let count = 0
  return new ApolloLink((operation, forward) => {
    const performanceId = `${operation.operationName}-${count++}`
    addRequestSource(operation)
    return new Observable((observer) => {
      const report = new OperationReport(operation, performanceId)
      const stopTracking = startTracking(operation)
      const subscription = forward(operation).subscribe({
        next: (result) => {
          stopTracking()
          // GraphQL errors arrive inside a normal result, not through `error`, so a result can
          // still mean failure.
          const { errors } = result as { errors?: readonly GraphQlErrorRecord[] }
          if (errors) {
            errors.forEach(excludeFromCrashReports)
            report.failed(errors)
          } else report.succeeded()
          observer.next(result)
        },
        error: (failure: unknown) => {
          stopTracking()
          // The same `Error` object is reported, marked and passed on, so the mark is on the
          // object that the caller receives.
          const error = toError(failure)
          report.failedWithoutAnswer(error)
          excludeFromCrashReports(error)
          observer.error(error)
        },
        complete: () => observer.complete(),
      })
      // Also runs after completion or an error. A request cancelled before its answer stops its
      // tracking but reports neither success nor failure.
      return () => {
        stopTracking()
        subscription.unsubscribe()
      }
    })
  })
}

function addRequestSource(operation: ApolloLink.Operation): void {
  const { headers, isPrefetchMode, boundaryViewToken } = getOperationContext(operation)
  const source = getRequestSourceHeader({
    ...getOperationInformation(operation),
    ...(isPrefetchMode && { is_prefetch: true }),
    ...(boundaryViewToken && { boundary_view_token: boundaryViewToken }),
  })
  // The caller's headers are spread last, so a request source that they set themselves wins.
  operation.setContext({ headers: { [REQUEST_SOURCE_HEADER]: source, ...headers } })
}

function startTracking(operation: ApolloLink.Operation): () => void {
  const { trackStart, trackStop } = getOperationContext(operation)
  if (!linkLevelTracking.isOn || !trackStart) return () => {}
  const key = calculateOperationCacheKey(operation.operationName ?? '', operation.variables)
  trackStart(`GraphQL: ${operation.operationName}`, key)
  // Several paths call the returned function, for example a result followed by the teardown. The
  // flag makes sure `trackStop` runs once per start.
  let isTracked = true
  return () => {
    if (isTracked) trackStop?.(key)
    isTracked = false
  }
}

/**
 * Anything can be thrown, but the report and the crash filter need an `Error`. The string "Cut
 * off" becomes an error with that message, and an object with a `message` keeps its text.
 */
function toError(failure: unknown): Error {
  if (failure instanceof Error) return failure
  if (typeof failure === 'string') return new Error(failure)
  if (typeof failure === 'object' && failure !== null && 'message' in failure)
    return new Error(String(failure.message))
  return new Error(`Unknown error caught by observability link. ${String(failure)}`)
}
