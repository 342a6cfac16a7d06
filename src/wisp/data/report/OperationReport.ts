/*
 * Times one operation and sends its outcome to several places. An instance is created when the
 * operation starts, which takes the start time and sets a performance mark; afterwards the caller
 * reports success, a list of GraphQL errors, or a failure that brought no answer. Both kinds of
 * failure go through the same private method, so a network failure is classified and logged like
 * any other error. The operation's context is read when the outcome is reported, not at
 * construction.
 */
import type { ApolloLink } from '@apollo/client'
import { getObservabilityMessenger } from '@/observability/comms/getObservabilityMessenger'
import { type GraphQlErrorRecord, getOperationContext } from '../operationContext'
import { classifyError, getErrorCode, toNetworkErrorRecord } from './classifyError'
import { describeVariables, getOperationInformation } from './describeOperation'
import { loadId } from './loadId'
import { logHttp } from './logHttp'
import { markStart, measureOperation } from './performanceMeasure'

/** Reports one operation's outcome to metrics, error reporting and the developer tools. */
export class OperationReport {
  /**
   * Field initializers run before the constructor body, so the start time is taken before the mark
   * is set.
   */
  private readonly start = now()

  constructor(
    private readonly operation: ApolloLink.Operation,
    private readonly performanceId: string,
  ) {
    markStart(performanceId)
  }

  succeeded(): void {
    // Read before anything else, so the time spent on reporting doesn't count towards the
    // duration.
    const end = now()
    const { operation } = this
    const { observabilityFns, queryTag } = getOperationContext(operation)
    const tags = { ...this.source(), operation_tag: queryTag ?? '<unknown>', ...this.flags() }
    measureOperation(operation, this.performanceId)
    // The metric carries just the tags; timings and the load id go to analytics. Without
    // observability functions both are skipped, but the developer tools still get the event.
    observabilityFns?.metrics.increment('frontend.data.success', tags)
    observabilityFns?.analytics.track('frontend.data.success', {
      ...tags,
      network_duration: end - this.start,
      network_start: this.start,
      network_end: end,
      network_load_id: loadId,
    })
    this.tellDevelopers({ type: 'success', network_duration: end - this.start })
  }

  /**
   * Each error gets its own log entry with the same end time, so two errors show equal durations.
   * An empty list logs nothing.
   */
  failed(errors: readonly GraphQlErrorRecord[]): void {
    const end = now()
    for (const error of errors) this.reportError(error, end)
  }

  /**
   * The converted record has the code network_error and the status -1, so callers can expect or
   * mute a network failure by that code.
   */
  failedWithoutAnswer(error: Error): void {
    this.reportError(toNetworkErrorRecord(error.message), now())
  }

  private reportError(error: GraphQlErrorRecord, end: number): void {
    const context = getOperationContext(this.operation)
    measureOperation(this.operation, this.performanceId)
    // Unlike on success, this also skips the developer tools when there are no observability
    // functions.
    if (!context.observabilityFns) return
    const errorClass = classifyError(error, context)
    const { error: details, actionId, traceId, unstable_requestId: requestId } = error.extensions ?? {}
    const flags = this.flags()
    const source = this.source()
    const errorSource = details?.source ?? '<unknown>'
    // Missing details become null or a placeholder, so the fields are still present. A path such
    // as ['payout', 0, 'id'] is logged as payout.0.id.
    logHttp('GraphQL', context.observabilityFns, {
      service: source.service,
      project: source.project,
      component: source.component,
      errorCode: getErrorCode(error),
      errorMessage: error.message || 'No message provided',
      errorPath: error.path?.join('.') ?? '',
      errorExpected: errorClass === 'expected',
      errorMuted: errorClass === 'muted',
      errorSource,
      operationTag: context.queryTag ?? '<unknown>',
      operationName: source.operation_name,
      operationDeduplicate: flags.operation_deduplicate,
      operationPrefetch: flags.operation_prefetch,
      operationPrefetchHit: flags.operation_prefetch_hit,
      networkDuration: end - this.start,
      networkStart: this.start,
      networkEnd: end,
      networkStatus: details?.status ?? null,
      networkActionId: actionId ?? null,
      networkTraceId: traceId ?? null,
      networkRequestId: requestId ?? null,
    })
    this.tellDevelopers({
      type: 'error',
      error_expected: errorClass === 'expected',
      error_muted: errorClass === 'muted',
      error_source: errorSource,
      network_duration: end - this.start,
    })
  }

  /**
   * The event is spread last, so its fields win over those of the source and flags if names clash.
   */
  private tellDevelopers(event: { type: string; network_duration: number; [field: string]: unknown }): void {
    getObservabilityMessenger()?.sendMessage('wisp_data_observability_event', {
      ...this.source(),
      ...this.flags(),
      variables: describeVariables(this.operation),
      ...event,
    })
  }

  private source() {
    const { service, project, component, operation = '' } = getOperationInformation(this.operation)
    return { service, project, component, operation_name: operation }
  }

  private flags() {
    const { isDeduplicated, isPrefetchMode, isPrefetchHit } = getOperationContext(this.operation)
    return {
      operation_deduplicate: Boolean(isDeduplicated),
      operation_prefetch: Boolean(isPrefetchMode),
      operation_prefetch_hit: Boolean(isPrefetchHit),
    }
  }
}

/**
 * Whole milliseconds on a clock that doesn't jump when the system time changes: 1200.4 to 1450.3
 * gives 1200 and 1450, a duration of 250.
 */
const now = () => Math.round(performance.now())
