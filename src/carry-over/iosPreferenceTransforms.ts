/*
 * Translates preference values of the previous iOS app into the ones this app uses. The functions
 * are pure: they take the stored text or key and look it up or parse it. Input that is missing or
 * unknown gives undefined, or an empty list for charts, and does not throw.
 */
import { z } from 'zod'
import type { ChartFilterId } from '@/charts/time/chartTime'
import type { Appearance } from '@/storage/devicePreferences'

// The previous iOS app used different values and formats than the Android one.

const appearances = new Map<string, Appearance>([
  ['system', 'auto'],
  ['dark', 'dark'],
  ['light', 'light'],
])

/**
 * Two old names lead to the same id, so a list holding both yields that id twice.
 */
const renamedCharts = new Map([
  ['newSubscriberCount', 'new_subscriber_count'],
  ['new_subscribers', 'new_subscriber_count'],
  ['average_revenue_per_subscriber', 'average_revenue_per_customer'],
  ['lifetime_value', 'customer_lifetime_value'],
])

const graphRanges = new Map<string, ChartFilterId>([
  ['PeriodToDateToday', 'today'],
  ['MostRecentWeek', 'one_week'],
  ['MostRecentFourWeeks', 'four_weeks'],
  ['MostRecentYear', 'one_year'],
  ['PeriodToDateMonth', 'month_to_date'],
  ['PeriodToDateQuarter', 'quarter_to_date'],
  ['PeriodToDateYear', 'year_to_date'],
  ['All', 'all'],
])

const chartsKeyPrefix = 'ChartPreferences-'
const chartPreferences = z.object({ enabled: z.array(z.unknown()) })

export const transformiOSAppearance = (text: string | null) => appearances.get(text?.toLowerCase() ?? '')

/**
 * For example, {"enabled":["lifetime_value","mrr",5]} gives ['customer_lifetime_value', 'mrr']:
 * the first is renamed, the second has no new name and stays, and the number is dropped. Null
 * fails in JSON.parse and ends as an empty list.
 */
export function transformiOSChartPreferences(text: string | null): string[] {
  try {
    const { enabled } = chartPreferences.parse(JSON.parse(text ?? ''))
    return enabled.flatMap((id) => (typeof id === 'string' && id ? [renamedCharts.get(id) ?? id] : []))
  } catch {
    return []
  }
}

/**
 * 'ChartPreferences-abc' gives 'abc'. The bare prefix, with no id after it, gives undefined.
 */
export const extractAccountId = (key: string): string | undefined =>
  key.startsWith(chartsKeyPrefix) ? key.slice(chartsKeyPrefix.length) || undefined : undefined

/**
 * Case matters here, unlike for the appearance.
 */
export const transformiOSGraphRange = (text: string | null) => graphRanges.get(text ?? '')
