/*
 * Tests the path from a user's change to the stored preferences and the reported event, with
 * analytics and the toast mocked. The change helper fills the store, derives the period from the
 * same preferences, renders the hook, runs one change and collects the outcome. The other tests
 * call getReportPeriod and limitRange directly, with fixed dates so that the expected days never
 * move.
 */
import { renderHook } from '@testing-library/react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { type Account, store } from '@/charts/preferences/accountPreferencesStore'
import {
  type ChartsFilterAndUnits,
  defaultChartsFilterAndUnits,
  type StoredRange,
} from '@/charts/preferences/ChartsFilterAndUnits'
import { on, written } from '@/charts/time/testDates'
import showToast from '@/design-system/toast/showToast'
import { getReportPeriod } from './getReportPeriod'
import { limitRange } from './rangeRules'
import { type TimeControlChanges, useTimeControlChanges } from './useTimeControlChanges'

// The hook gets its track function from this mock in beforeEach, and the toast is only observed.
jest.mock('@/analytics/useAnalytics')
jest.mock('@/design-system/toast/showToast')

/**
 * Covers whole days, from 00:00 on the first to 23:59 on the last, as the numbers that preferences
 * store.
 */
const range = (from: string, to: string): StoredRange => ({
  from: Number(on(`${from} 00:00`)),
  to: Number(on(`${to} 23:59`)),
})
const december = range('2024-12-01', '2024-12-31')
/**
 * December 2024 lies wholly between these two dates, so it is a valid range for the account.
 */
const dates = { currentDate: on('2025-01-15 14:30'), earliestDate: on('2024-01-01 10:00') }

const track = jest.fn()
// Without the reset, calls[0] in the change helper could be an event from an earlier test.
beforeEach(() => {
  track.mockReset()
  jest.mocked(useAnalytics).mockReturnValue({ track })
})

/** Applies a change to the given preferences, and returns what was stored and tracked. */
async function change(
  stored: Partial<ChartsFilterAndUnits>,
  apply: (changes: TimeControlChanges) => Promise<unknown>,
) {
  // The same object goes to the store and to getReportPeriod. The hook reads from both, so they
  // must agree.
  const chartsFilterAndUnits = { ...defaultChartsFilterAndUnits, ...stored }
  store.set({ account: { token: 'acct_1' } as Account, includedCharts: [], chartsFilterAndUnits })
  const period = getReportPeriod(chartsFilterAndUnits, dates)
  const { result } = renderHook(() => useTimeControlChanges(period, 'overview'))
  const answer = await apply(result.current)
  // The fallback to an empty array leaves name and reported undefined when nothing was tracked,
  // which the refused comparison below relies on.
  const [name, reported] = (track.mock.calls[0] ?? []) as [string?, object?]
  return { answer, name, reported, stored: store.getState().chartsFilterAndUnits }
}

// Each row gives a name, the stored preferences that differ from the defaults, the change, the
// expected preferences and the expected event fields.
test.each([
  [
    'changing the period adjusts the interval and the comparison',
    { compare: 'previous_week' },
    ({ chooseFilter }) => chooseFilter('one_year'),
    { filter: 'one_year', units: { one_year: 'month' }, compare: 'previous_period' },
    { control: 'date_range', date_range: 'one_year', unit: 'month', compare: 'previous_period' },
  ],
  [
    'a period without a comparison keeps the stored one',
    { compare: 'previous_year' },
    ({ chooseFilter }) => chooseFilter('all'),
    { filter: 'all', compare: 'previous_year' },
    { date_range: 'all', compare: 'none' },
  ],
  [
    'a compatible comparison range is kept',
    { customCompareRange: december },
    ({ chooseFilter }) => chooseFilter('four_weeks'),
    { filter: 'four_weeks', customCompareRange: december },
    { date_range: 'four_weeks', compare: 'custom', is_default: false },
  ],
  [
    'an incompatible comparison range is cleared',
    { customCompareRange: december },
    ({ chooseFilter }) => chooseFilter('today'),
    { filter: 'today', units: { today: 'hour' }, customCompareRange: undefined },
    { date_range: 'today', unit: 'hour', compare: 'previous_period' },
  ],
  [
    'a preset comparison replaces a custom range',
    { customCompareRange: december },
    ({ chooseComparison }) => chooseComparison('previous_period'),
    { compare: 'previous_period', customCompareRange: undefined },
    { control: 'comparison', compare: 'previous_period', is_default: true },
  ],
  [
    'the interval is stored per period',
    { units: { one_year: 'month' }, filter: 'four_weeks' },
    ({ chooseInterval }) => chooseInterval('week'),
    { units: { one_year: 'month', four_weeks: 'week' } },
    { control: 'interval', unit: 'week', is_default: false },
  ],
  [
    'a custom range',
    {},
    ({ applyCustomRange }) => applyCustomRange(december),
    { filter: 'custom', customRange: december, units: { custom: 'day' } },
    { date_range: 'custom', source: 'custom_range_sheet', custom_range_days: 31 },
  ],
  [
    'a custom comparison range',
    {},
    ({ applyCustomComparison }) => applyCustomComparison(december),
    { compare: 'previous_period', customCompareRange: december },
    { control: 'comparison', compare: 'custom', source: 'custom_range_sheet' },
  ],
] satisfies [
  string,
  Partial<ChartsFilterAndUnits>,
  (changes: TimeControlChanges) => Promise<unknown>,
  object,
  object,
][])('%s', async (_name, before, apply, after, event) => {
  const { name, reported, stored } = await change(before, apply)
  // toMatchObject compares only the fields that a row lists, so a row can leave out what it is not
  // about.
  expect(stored).toMatchObject(after)
  expect(name).toBe('report_settings.applied')
  expect(reported).toMatchObject({ surface: 'overview', ...event })
})

// Counting the current day, four weeks are 28 days: 13 from 19 to 31 December and 15 in January.
// Month to date begins on 1 January, although the stored interval is a week.
test.each([
  ['four_weeks', '2024-12-19 00:00'],
  ['month_to_date', '2025-01-01 00:00'],
] as const)('a stored interval does not change when %s begins', (filter, start) => {
  const stored = { ...defaultChartsFilterAndUnits, filter, units: { [filter]: 'week' } }
  expect(written(getReportPeriod(stored, dates).config.primaryDates.start)).toBe(start)
})

// A refusal must leave no trace besides the toast: the answer is false, no event is sent and no
// comparison range is stored.
test('a month cannot be compared with the hours of today', async () => {
  const { answer, name, stored } = await change({ filter: 'today' }, (changes) =>
    changes.applyCustomComparison(december),
  )
  expect(answer).toBe(false)
  expect(showToast).toHaveBeenCalledWith('error', expect.any(String))
  expect([name, stored.customCompareRange]).toEqual([undefined, undefined])
})

// Columns three and four are the picked days, followed by the expected ones. In the first row both
// ends precede the opening on 24 December, so both become that day. In the last row midnight on
// the 16th is later than 14:30 on the 15th, so the end moves back.
test.each([
  ['a week before the account', '2024-12-01', '2024-12-07', '2024-12-24', '2024-12-24'],
  ['a week in which it was opened', '2024-12-20', '2024-12-26', '2024-12-24', '2024-12-26'],
  ['one that ends tonight', '2025-01-09', '2025-01-16', '2025-01-09', '2025-01-15'],
])('days offered for %s', (_name, start, end, from, to) => {
  const days = { start: on(`${start} 00:00`), end: on(`${end} 00:00`) }
  const limited = limitRange(days, on('2024-12-24 10:00'), on('2025-01-15 14:30'))
  // The first ten characters of the written date are the day, which drops the time that limitRange
  // takes over from a bound.
  expect([limited.start, limited.end].map((day) => written(day).slice(0, 10))).toEqual([from, to])
})
