/*
 * Converts strings and storage keys left by the previous app into the values this app stores.
 * Plain values go through lookup tables, where a miss gives undefined or, in a list, no element.
 * Account and widget ids are cut out of the storage keys themselves. The widget builder combines
 * such an id with an account and a stat list, and lets the widget schemas decide what is
 * acceptable.
 */
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartFilterId } from '@/charts/time/chartTime'
import type { Appearance } from '@/storage/devicePreferences'
import {
  type TodayWidgetConfig,
  TodayWidgetConfigSchema,
  TodayWidgetStatTypeSchema,
} from '@/ui/screen/TodayWidget/TodayWidgetConfigSchema'

// Maps the previous app's stored values to this app's. Unknown values are dropped.

const appearances = new Map<string, Appearance>([
  ['system_default', 'auto'],
  ['system', 'auto'],
  ['dark', 'dark'],
  ['light', 'light'],
])

/**
 * Keys match exactly, in upper case. ARPU and AVERAGE_REVENUE_PER_CUSTOMER are separate charts
 * here: the first becomes average_volume_per_user, the second average_revenue_per_customer.
 */
const charts = new Map<string, ChartTypeId>([
  ['GROSS_VOLUME', 'gross_volume'],
  ['NET_VOLUME', 'net_volume'],
  ['PAYMENTS', 'successful_charge_count'],
  ['CUSTOMERS', 'new_customer_count'],
  ['ARPU', 'average_volume_per_user'],
  ['CHURNED_REVENUE', 'churned_revenue'],
  // In the previous app, these "customers" were subscribers.
  ['NEW_CUSTOMER_COUNT', 'new_subscriber_count'],
  ['CUSTOMER_LIFETIME_VALUE', 'customer_lifetime_value'],
  ['MONTHLY_RECURRING_REVENUE', 'monthly_recurring_revenue'],
  ['ACTIVE_CUSTOMER_COUNT', 'active_subscription_count'],
  ['NEW_TRIAL_COUNT', 'new_trial_count'],
  ['CUSTOMER_CHURN_RATE', 'customer_churn_rate'],
  ['TRIAL_CONVERSION_RATE', 'trial_conversion_rate'],
  ['AVERAGE_REVENUE_PER_CUSTOMER', 'average_revenue_per_customer'],
  ['HIGH_RISK_PAYMENTS', 'default_rule_impact_count'],
  ['DISPUTE_ACTIVITY', 'dispute_activity'],
  ['DISPUTE_COUNT', 'dispute_count'],
  ['PLATFORM_GROSS_VOLUME', 'applications_gross_volume'],
  ['PLATFORM_CONNECTED_ACCOUNTS', 'applications_new_user_count'],
  ['PLATFORM_COLLECTED_FEES', 'applications_gross_earnings_volume'],
])

/**
 * There is no entry for TODAY, so that tab converts to undefined.
 */
const chartTabs = new Map<string, ChartFilterId>([
  ['ONE_WEEK', 'one_week'],
  ['FOUR_WEEKS', 'four_weeks'],
  ['ONE_YEAR', 'one_year'],
  ['MONTH_TO_DATE', 'month_to_date'],
  ['QUARTER_TO_DATE', 'quarter_to_date'],
  ['YEAR_TO_DATE', 'year_to_date'],
  ['ALL', 'all'],
])

/**
 * The values are plain strings because buildWidgetConfig still checks each one against the stat
 * type schema.
 */
const widgetStats = new Map<string, string>([
  ['GrossVolume', 'gross_volume'],
  ['NewCustomers', 'new_customer_count'],
  ['Payments', 'successful_charge_count'],
  ['NetVolume', 'net_volume'],
])

/**
 * Lower-casing makes 'DARK' and 'System_Default' match; the table's keys must therefore stay in
 * lower case.
 */
export const transformAppearance = (text: string | null) => appearances.get(text?.toLowerCase() ?? '')

/**
 * Returning an empty array from flatMap removes an entry: 'GROSS_VOLUME; ;NET_VOLUME;FOO' gives
 * gross_volume and net_volume. Order and duplicates are kept.
 */
export const transformChartPreferences = (text: string | null): ChartTypeId[] =>
  (text ?? '').split(';').flatMap((name) => charts.get(name.trim()) ?? [])

export const transformAndroidChartTab = (text: string | null) => chartTabs.get(text ?? '')

export const chartsKeyPrefix = 'INCLUDED_TRENDS-'

/**
 * A key that is only the prefix has no token, and the || turns that into undefined.
 */
export const extractAccountToken = (key: string): string | undefined =>
  key.startsWith(chartsKeyPrefix) ? key.slice(chartsKeyPrefix.length) || undefined : undefined

export function extractWidgetId(key: string): number | undefined {
  const parts = key.split(':')
  const id = Number.parseInt(parts.at(-1) ?? '', 10)
  // 'TodayWidget:12' ends in a number but has only two parts, so it is refused;
  // 'TodayWidget:account:12' gives 12.
  return parts.length < 3 || Number.isNaN(id) ? undefined : id
}

/** Returns undefined if the widget has no account or no stat type that is still supported. */
export function buildWidgetConfig(
  widgetId: number,
  accountToken: string | null,
  stats: string | null,
): TodayWidgetConfig | undefined {
  const statTypes = (stats ?? '').split(',').flatMap((piece) => {
    const name = piece.trim()
    // A name missing from the table is tried as it is, so 'net_volume' passes while 'Bogus' fails
    // the schema and is dropped.
    return TodayWidgetStatTypeSchema.safeParse(widgetStats.get(name) ?? name).data ?? []
  })
  if (!accountToken || statTypes.length === 0) return undefined
  // Unlike safeParse above, parse throws when the schema rejects the object.
  return TodayWidgetConfigSchema.parse({ widgetId, accountToken, statTypes })
}
