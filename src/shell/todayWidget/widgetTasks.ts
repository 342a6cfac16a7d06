/*
 * Does the work of the widget's background tasks for a list of widget ids. An update prepares the
 * formatters and the time once, then handles all widgets in parallel and reports the refresh as
 * one event.
 */
import { ensureWidgetConfigsMigrated } from '@/carry-over/ensureWidgetConfigsMigrated'
import { getIntlConfig } from '@/intl/getIntlConfig'
import { AppLogger } from '@/observability/AppLogger'
import { getDeviceTimeZone } from '@/transport/http/useDisplayTimeZone'
import { deleteTodayWidgetConfig } from '@/ui/screen/TodayWidget/todayWidgetStorage'
import { updateWidget } from '@/ui/screen/TodayWidget/updateWidget'
import { processPendingWidgetAnalytics, trackWidgetRefreshed } from '@/ui/screen/TodayWidget/widgetAnalytics'
import { createWidgetFormatters } from '@/ui/screen/TodayWidget/widgetFormatters'
import { currentTime } from '@wisp/intl'

export async function updateWidgets(widgetIds: number[], isUserRefresh: boolean): Promise<void> {
  const timeZone = getDeviceTimeZone()
  const formatters = createWidgetFormatters(await getIntlConfig(timeZone))
  const now = currentTime(timeZone)
  // Must finish before `updateWidget` looks for a configuration, or a widget whose set-up is not
  // yet carried over would ask the user for a new one.
  await ensureWidgetConfigsMigrated()
  processPendingWidgetAnalytics()
  // If one widget's update rejects, this call rejects too and the refresh is not tracked.
  await Promise.all(widgetIds.map((widgetId) => updateWidget(formatters, now, widgetId, isUserRefresh)))
  trackWidgetRefreshed(widgetIds.length, isUserRefresh ? 'manual' : 'os')
}

export async function deleteWidgets(widgetIds: number[]): Promise<void> {
  processPendingWidgetAnalytics()
  await Promise.all(
    widgetIds.map(async (widgetId) => {
      await deleteTodayWidgetConfig(widgetId)
      AppLogger.debug('deleted widget config', widgetId)
    }),
  )
}
