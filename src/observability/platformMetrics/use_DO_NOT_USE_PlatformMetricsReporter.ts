import { useMemo } from 'react'
import type { AnalyticsFns, Parameters } from '../sinks'
import { useAnalytics } from '../useAnalytics'
import { enabledTrackers } from './trackers'

type Captured = Record<string, Parameters>

const capture = (): Captured =>
  Object.fromEntries(enabledTrackers.map(({ eventName, eventData }) => [eventName, eventData]))

const drop = (): void => enabledTrackers.forEach((tracker) => tracker.drop())

const reportTo =
  (analytics: AnalyticsFns) =>
  (captured: Captured, extra: Parameters = {}): void => {
    for (const [eventName, counts] of Object.entries(captured)) {
      analytics.track(eventName, { ...counts, ...extra })
    }
  }

/** Sends the platform layer's counters: capture them, report what was captured, drop the counts. */
function usePlatformMetricsReporter() {
  const analytics = useAnalytics()
  // Callers use the returned object as an effect dependency.
  return useMemo(() => ({ report: reportTo(analytics), capture, drop }), [analytics])
}

// The exported name carries the warning; the inner name is the one that the linter recognizes as a hook.
export { usePlatformMetricsReporter as use_DO_NOT_USE_PlatformMetricsReporter }
