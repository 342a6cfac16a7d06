/*
 * Sends one failed request to up to three sinks in turn: a metrics counter, an analytics event and
 * the error tracker. The first two share the same tags, to which the event adds the network
 * status, duration and request id. The error report carries the whole record as extras.
 */
import type { ObservabilityFns } from '@/observability/sinks'

/** One failed request, whether GraphQL or plain fetch. */
export type HttpLogRecord = {
  service: string
  project: string
  component: string
  errorCode: string
  errorMessage: string
  errorPath: string
  errorExpected: boolean
  errorMuted: boolean
  errorSource: string
  operationTag: string
  operationName: string
  operationDeduplicate: boolean
  operationPrefetch: boolean
  operationPrefetchHit: boolean
  networkDuration: number | null
  networkStart: number | null
  networkEnd: number | null
  networkStatus: number | null
  networkActionId: string | null
  networkTraceId: string | null
  networkRequestId: string | null
}

/** Counts a failure, and reports it as an error unless it is expected or muted. */
export function logHttp(kind: 'GraphQL' | 'Fetch', fns: ObservabilityFns, record: HttpLogRecord): void {
  const tags = {
    kind,
    service: record.service,
    project: record.project,
    component: record.component,
    operation_name: record.operationName,
    operation_tag: record.operationTag,
    error_code: record.errorCode,
    error_source: record.errorSource,
    error_expected: record.errorExpected,
    error_muted: record.errorMuted,
  }
  fns.metrics.increment('frontend.data.error', tags)
  fns.analytics.track('frontend.data.error', {
    ...tags,
    network_status: record.networkStatus,
    network_duration: record.networkDuration,
    network_request_id: record.networkRequestId,
  })
  // Expected and muted failures stop here, after both calls above, so they still show in metrics
  // and analytics. A muted "Fetch" failure, for example, gives one increment and one tracked
  // event, but no error.
  if (record.errorExpected || record.errorMuted) return
  fns.errors.error(`${kind} error "${record.errorCode}" in ${record.operationName}`, {
    tags: { operation_name: record.operationName, error_code: record.errorCode },
    extras: record,
  })
}
