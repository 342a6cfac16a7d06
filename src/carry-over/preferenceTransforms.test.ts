/*
 * Checks the converters for both platforms in one table of actual and expected values. The
 * converters run while the table is being built, so one that throws stops the whole table from
 * loading instead of failing a single row. Most rows pair an accepted value with near misses:
 * wrong case, a missing part, or null.
 */
import {
  extractAccountId,
  transformiOSAppearance,
  transformiOSChartPreferences,
  transformiOSGraphRange,
} from './iosPreferenceTransforms'
import {
  buildWidgetConfig,
  extractAccountToken,
  extractWidgetId,
  transformAndroidChartTab,
  transformAppearance,
  transformChartPreferences,
} from './preferenceTransforms'

/**
 * Widget 12 and account acct_1 are fixed to match the buildWidgetConfig rows, so an expected value
 * needs only its stat types.
 */
const config = (...statTypes: string[]) => ({ widgetId: 12, accountToken: 'acct_1', statTypes })
const json = JSON.stringify

test.each([
  [transformAppearance('System_Default'), 'auto'],
  [transformAppearance('DARK'), 'dark'],
  [transformAppearance('blue'), undefined],
  [transformAppearance(null), undefined],
  [transformChartPreferences('GROSS_VOLUME; ;NET_VOLUME;FOO'), ['gross_volume', 'net_volume']],
  [transformChartPreferences('NEW_CUSTOMER_COUNT'), ['new_subscriber_count']],
  [transformChartPreferences(null), []],
  [transformAndroidChartTab('ONE_WEEK'), 'one_week'],
  [transformAndroidChartTab('TODAY'), undefined],
  [extractAccountToken('INCLUDED_TRENDS-acct_1'), 'acct_1'],
  [extractAccountToken('INCLUDED_TRENDS-'), undefined],
  [extractAccountToken('TRENDS-acct_1'), undefined],
  [extractWidgetId('TodayWidget:account:12'), 12],
  [extractWidgetId('TodayWidget:account:abc'), undefined],
  [extractWidgetId('TodayWidget:12'), undefined],
  [buildWidgetConfig(12, 'acct_1', 'GrossVolume, net_volume, Bogus'), config('gross_volume', 'net_volume')],
  [buildWidgetConfig(12, 'acct_1', 'Bogus'), undefined],
  [buildWidgetConfig(12, 'acct_1', null), undefined],
  [buildWidgetConfig(12, '', 'Payments'), undefined],
  [transformiOSAppearance('System'), 'auto'],
  [transformiOSAppearance('system_default'), undefined],
  [
    transformiOSChartPreferences(json({ enabled: ['lifetime_value', 1, '', 'net_volume'] })),
    ['customer_lifetime_value', 'net_volume'],
  ],
  [transformiOSChartPreferences(json({ enabled: 'net_volume' })), []],
  [transformiOSChartPreferences('net_volume'), []],
  [transformiOSChartPreferences(null), []],
  [extractAccountId('ChartPreferences-acct_1'), 'acct_1'],
  [transformiOSGraphRange('PeriodToDateToday'), 'today'],
  [transformiOSGraphRange('Today'), undefined],
])('%# a value stored by the previous app is converted', (actual, expected) => {
  // toEqual compares arrays by position, so the list rows also check that stored order survives
  // and that a dropped name leaves no gap.
  expect(actual).toEqual(expected)
})
