import type { Analytics } from '@/analytics/useAnalytics'
import { trackChartError, trackChartLoaded } from './chartEvents'
import type { ChartRequestContext, ChartRequestReason } from './ChartRequestContext'
import type { ReturnMark } from './useReturnMark'

export type MeasuredRequest = {
  analytics: Analytics
  loading: boolean
  error: unknown
  context: ChartRequestContext
  /** A change of identity restarts the measurement. */
  requestIdentity: string
  screenFocused: boolean
  enabled: boolean
  onRequestStart?: ((reason: ChartRequestReason) => void) | undefined
}

type Pending = { identity: string; startedAt: number; context: ChartRequestContext }

/** Times a chart's requests and reports each one once, with the reason it had when it started. */
export function createRequestMeasurement(mark: ReturnMark) {
  let pending: Pending | null = null
  let wasLoading = false
  let hasBeenEnabled = false

  function start({ context, requestIdentity, onRequestStart }: MeasuredRequest) {
    const requestReason = mark.take() ? 'foreground' : context.requestReason
    const started = { ...context, charts: [...context.charts], requestReason }
    pending = { identity: requestIdentity, startedAt: Date.now(), context: started }
    onRequestStart?.(requestReason)
  }

  function finish({ analytics, error }: MeasuredRequest, { startedAt, context }: Pending) {
    const duration = Date.now() - startedAt
    if (error == null) trackChartLoaded(analytics, context, duration)
    else trackChartError(analytics, context, duration, error)
  }

  return (request: MeasuredRequest) => {
    const { enabled, loading, requestIdentity, screenFocused } = request
    if (!enabled) {
      // A load that runs while tracking is disabled is not measured, even if it finishes after the user returns.
      wasLoading = loading && (hasBeenEnabled || screenFocused)
      pending = null
      mark.take()
      return
    }
    hasBeenEnabled = true
    if (loading) {
      const isKnown = wasLoading && (!pending || pending.identity === requestIdentity)
      if (!isKnown) start(request)
    } else if (pending) {
      finish(request, pending)
      pending = null
    }
    wasLoading = loading
  }
}
