/*
 * Reports the widget's use to analytics. Refreshes are reported directly by
 * `trackWidgetRefreshed`; enabling and disabling arrive as boolean markers in shared preferences,
 * which `processPendingWidgetAnalytics` turns into events. Both go through `send`, which neither
 * waits for the server nor throws when the request is rejected.
 */
import { type AnalyticsMetadata, buildAnalyticsEvent } from '@/analytics/buildAnalyticsEvent'
import { sendEventToServer } from '@/analytics/sendEventToServer'
import { AppLogger } from '@/observability/AppLogger'
import { SharedPreferences } from '@/platform/sharedPreferences'
import { MARKERS_FILE } from '@/platform/todayWidget.types'

/** Bypasses the queue: a background task may end before the queue is flushed. */
function send(eventName: string, metadata: AnalyticsMetadata = {}): void {
  const event = buildAnalyticsEvent(eventName, metadata)
  if (!event) return
  sendEventToServer(event).catch((error: unknown) =>
    AppLogger.warn(`[TodayWidget] Failed to send analytics event ${eventName}`, error),
  )
}

export const trackWidgetRefreshed = (widgetCount: number, source: 'manual' | 'os') =>
  send('today_widget.refreshed', { widget_count: widgetCount, refresh_source: source })

/**
 * Maps the name of each marker in `MARKERS_FILE` to the event that it stands for.
 */
const markerEvents = { pending_enabled: 'today_widget.enabled', pending_disabled: 'today_widget.disabled' }

/** Reports and clears the markers that the native side has set. */
export function processPendingWidgetAnalytics(): void {
  try {
    for (const [marker, eventName] of Object.entries(markerEvents)) {
      // Where `SharedPreferences` is absent the optional call gives undefined, so each marker is
      // skipped and the write below is not reached.
      if (!SharedPreferences?.getBoolean(MARKERS_FILE, marker, false)) continue
      send(eventName)
      // Cleared once the send has started, so that the next call does not report the same marker
      // again.
      SharedPreferences.putBoolean(MARKERS_FILE, marker, false, false, false)
    }
  } catch (error) {
    AppLogger.error('[TodayWidget] Failed to process pending analytics', error)
  }
}
