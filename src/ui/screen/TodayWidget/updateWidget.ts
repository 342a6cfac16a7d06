/*
 * Brings one widget up to date, from its stored config to the face on the home screen.
 * `updateWidget` reads the config and the cached figures, shows what it has, and calls
 * `fetchWidgetModel` unless the cache is fresh. That function loads the account and one chart for
 * each stat, sums the charts and caches the result. The config can change while requests run, so
 * it is compared again before figures are cached and before they are shown.
 */
import { z } from 'zod'
import { findChartType } from '@/charts/kinds/chartTypes'
import { AppLogger } from '@/observability/AppLogger'
import { todayWidget } from '@/platform/todayWidget'
import type { WidgetModel } from '@/platform/todayWidget.types'
import { getDebugSettings, initDebugSettingsFromStorage } from '@/session/access/debugSettings'
import { fetchAccountInfo } from '@/session/records/fetchSessionInfo'
import { loadKelmorFetch } from '@/transport/http/loadKelmorFetch'
import { isEqualByValue } from '@/utils/isEqualByValue'
import { isWithin } from '@/utils/isWithin'
import { dateToUnixTimestamp, endOfDay, startOfDay, ZonedDate } from '@wisp/intl'
import type { TodayWidgetConfig, TodayWidgetStatType } from './TodayWidgetConfigSchema'
import {
  clearWidgetCachedData,
  getTodayWidgetConfig,
  getWidgetCachedData,
  saveWidgetCachedData,
} from './todayWidgetStorage'
import type { WidgetFormatters } from './widgetFormatters'

type Fetch = Awaited<ReturnType<typeof loadKelmorFetch>>

/** Keeps repeated returns to the app from refetching. */
const freshMs = 60_000

/** Shows the cached figures at once, then the fetched ones. Never rejects. */
export async function updateWidget(
  formatters: WidgetFormatters,
  now: ZonedDate,
  widgetId: number,
  isUserRefresh: boolean,
): Promise<void> {
  try {
    // Must come before `getDebugSettings`: `testMode` decides which cached figures count and how
    // the face is titled.
    await initDebugSettingsFromStorage()
    const { testMode } = getDebugSettings()
    const show = (model: WidgetModel) => todayWidget.updateWidget(formatters.formatFace(model, testMode))
    AppLogger.debug('updating widget', widgetId)
    const config = await getTodayWidgetConfig(widgetId)
    AppLogger.debug('widget config', config)
    // A damaged config also reads as null, so such a widget asks to be set up again.
    if (!config)
      return show({ widgetId, accountToken: null, displayData: null, status: 'ConfigurationRequired' })

    const stored = await getWidgetCachedData(widgetId)
    // Test figures must never pass for real ones.
    const cached = stored?.testMode === testMode ? stored : null
    AppLogger.debug('cached data for widget', widgetId, cached)
    // The time is formatted anew, because the cached text was written on the day of the fetch: a
    // bare "2:05 PM" from yesterday would look like today's.
    const displayData = cached?.displayData
      ? { ...cached.displayData, updateTime: formatters.formatUpdateTime(now, new Date(cached.updateTime)) }
      : null
    const known = { widgetId, accountToken: config.accountToken, displayData }
    // A refresh by the user skips this shortcut. In the other case the face is still drawn again,
    // which renews the text of its update time.
    if (cached && !isUserRefresh && isWithin(cached.updateTime, freshMs)) {
      show({ ...known, status: 'Updated' })
      return AppLogger.debug('skip refreshing widget data')
    }

    // With cached figures the face stays as it is, since `formatFace` shows the loading notice
    // only when there are none.
    show({ ...known, status: 'Loading' })
    // After a failed fetch the cached figures stay, with their old update time. A missing
    // permission is returned, not thrown, so it does replace them.
    const model = await fetchWidgetModel(config, formatters, now).catch((): WidgetModel =>
      displayData ? { ...known, status: 'Updated' } : { ...known, status: 'Error', error: 'General' },
    )
    if (await isStillConfigured(config)) show(model)
  } catch (error) {
    AppLogger.error(`Error updating widget ${widgetId}`, error)
  }
}

/** False after a sign-out, a removal or a new set-up, each of which starts an update of its own. */
async function isStillConfigured(config: TodayWidgetConfig): Promise<boolean> {
  // A deleted config reads as null, which differs from the one that the update began with.
  return isEqualByValue(await getTodayWidgetConfig(config.widgetId), config)
}

/**
 * Rejects when a request, a response check or the formatting fails; `updateWidget` turns that into
 * cached figures or an error face. Debug settings must be initialised before the call.
 */
export async function fetchWidgetModel(
  config: TodayWidgetConfig,
  formatters: WidgetFormatters,
  now: ZonedDate,
): Promise<WidgetModel> {
  const { widgetId, accountToken, statTypes } = config
  AppLogger.debug(`widget ${widgetId} fetching account`, accountToken)
  const fetch = await loadKelmorFetch(accountToken)
  const { testMode } = getDebugSettings()
  const account = await fetchAccountInfo(fetch)
  AppLogger.debug(`widget ${widgetId} got account`, account.token)

  // The cached figures go too, or the next update would show them again to a user who may no
  // longer see them. If clearing fails, the permission error is still returned.
  if (!account.full_permission_set.includes('chart_read')) {
    await clearWidgetCachedData(widgetId).catch((error: unknown) =>
      AppLogger.error(`widget ${widgetId} failed to clear cached data`, error),
    )
    return { widgetId, accountToken, displayData: null, status: 'Error', error: 'InsufficientPermission' }
  }

  // The day is the business's; the time that the widget shows is the phone's.
  const today = new ZonedDate(now, account.timezone)
  // An empty nickname also falls back to the token, because of `||`.
  const displayData = {
    updateTime: formatters.formatUpdateTime(now, now),
    stats: await fetchWidgetStats(formatters, fetch, startOfDay(today), endOfDay(today), statTypes),
    accountName: account.nickname || account.token,
    accountIconUri: account.icon ?? null,
  }
  // Without this check a late answer would put back figures that a new set-up or a removal has
  // just cleared. The save is not awaited, and its failure does not affect the returned model.
  if (await isStillConfigured(config)) {
    saveWidgetCachedData(widgetId, { updateTime: now.getTime(), displayData, testMode }).catch(
      (error: unknown) => AppLogger.error(`widget ${widgetId} failed to save cached data`, error),
    )
  }
  return { widgetId, accountToken, displayData, status: 'Updated' }
}

function fetchWidgetStats(
  formatters: WidgetFormatters,
  fetch: Fetch,
  start: Date,
  end: Date,
  statTypes: TodayWidgetStatType[],
) {
  // Requests run in parallel, yet the results keep the order of `statTypes`. One failure rejects
  // them all, so a partial set is neither shown nor cached.
  return Promise.all(statTypes.map((statType) => fetchWidgetStat(formatters, fetch, start, end, statType)))
}

/**
 * `currency` may be missing, as a count has none; `formatValue` throws if an amount lacks it.
 */
const ChartSchema = z.object({
  data: z.array(z.object({ start_time: z.number(), value: z.number() })),
  currency: z.string().nullish(),
  last_job_date: z.number().nullish(),
})

async function fetchWidgetStat(
  formatters: WidgetFormatters,
  fetch: Fetch,
  start: Date,
  end: Date,
  statType: TodayWidgetStatType,
) {
  const query = `start_time=${dateToUnixTimestamp(start)}&end_time=${dateToUnixTimestamp(end)}&unit=day`
  const response = await fetch(`/ajax/charts/${statType}?${query}`, {
    headers: { Accept: 'application/json' },
  })
  const { data, currency, last_job_date: computedUntil } = ChartSchema.parse(await response.json())
  // Points that start after `last_job_date` are left out; without that date all count. With points
  // 5 at time 100 and 7 at time 200, a date of 150 gives 5, and no date gives 12. An empty chart
  // gives 0.
  const total = data
    .filter((point) => point.start_time <= (computedUntil ?? Infinity))
    .reduce((sum, { value }) => sum + value, 0)
  return {
    label: formatters.formatStatType(statType),
    value: formatters.formatValue({ total, currency }, findChartType(statType)?.valueType ?? 'currency'),
  }
}
