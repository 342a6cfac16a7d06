/*
 * Runs the account preferences from raw stored JSON to the hooks. A typical test seeds
 * AsyncStorage under its account's keys, calls initAccountPreferences, and then compares both the
 * store and what storage holds afterwards, since loading can itself write. The store is shared by
 * the whole module, so the hook before each test empties storage and resets the store before
 * anything is seeded.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, renderHook } from '@testing-library/react-native'
import { AppLogger } from '@/observability/AppLogger'
import { Enablement } from '@/session/access/Enablement'
import { useEnablements } from '@/session/access/enablements'
import { Features } from '@/session/access/Features'
import type { ChartTypeId } from '../kinds/ChartTypeId'
import { getAccountPreferencesKeys } from './accountPreferencesStorage'
import { type Account, store } from './accountPreferencesStore'
import { addIncludedChart, removeIncludedChart, reorderIncludedCharts } from './changeIncludedCharts'
import { applyOverviewTimeControls, setChartsFilter } from './changeTimeControls'
import { initAccountPreferences } from './initAccountPreferences'
import { useIncludedCharts, useUnincludedCharts } from './useIncludedCharts'
import { useAccountPreferencesReady, useClassicChartsFilter } from './useTimeControls'

// The bare mock returns undefined until enableCharts gives it a value, so that must happen before
// a hook is rendered.
jest.mock('@/session/access/enablements', () => ({ useEnablements: jest.fn() }))

/**
 * Order matters: toEqual compares arrays position by position, and the loader takes the defaults
 * in the order of CHART_TYPES.
 */
const defaults = [
  'gross_volume',
  'net_volume',
  'successful_charge_count',
  'new_customer_count',
  'average_volume_per_user',
  'default_rule_impact_count',
  'dispute_activity',
  'dispute_count',
]

/**
 * Counted at module level because newAccount also runs inside a test.each table, which is
 * evaluated while tests are collected, before any hook or test body.
 */
let accounts = 0
/** Each test uses its own account, because storage handles are cached per account. */
const newAccount = (fields: Partial<Account> = {}) => ({ token: `acct_${++accounts}`, ...fields }) as Account
const keysOf = (account: Account) => getAccountPreferencesKeys(account.token)

async function storeJson(key: string, value: unknown) {
  await AsyncStorage.setItem(key, JSON.stringify(value))
}

/**
 * A key that was never written reads as null instead of throwing.
 */
async function readJson(key: string): Promise<unknown> {
  return JSON.parse((await AsyncStorage.getItem(key)) ?? 'null')
}

/**
 * Builds a new record of enablements on every call, so calling it again also changes the object's
 * identity. The visibility test relies on that to force a recomputation.
 */
function enableCharts(isEnabled: (name: string) => boolean = () => true) {
  const features = Features.map((name) => [name, new Enablement(isEnabled(name) ? 'enabled' : 'hidden')])
  jest.mocked(useEnablements).mockReturnValue(Object.fromEntries(features))
}

beforeEach(async () => {
  enableCharts()
  for (const level of ['error', 'warn', 'log'] as const) jest.spyOn(AppLogger, level).mockImplementation()
  await AsyncStorage.clear()
  // Loading null resets the store and also raises the load counter, so a load still pending from
  // an earlier test can no longer write its result.
  await initAccountPreferences(null)
})

test('a new account starts with the default charts, which are stored', async () => {
  const account = newAccount()
  await initAccountPreferences(account)
  expect(store.getState()).toMatchObject({ account, includedCharts: defaults })
  expect(await readJson(keysOf(account).includedCharts)).toEqual(defaults)
})

// The columns are the stored value, the charts expected in the store, and what storage holds
// afterwards. In the first row the old name becomes new_subscriber_count, its later duplicate
// goes, and moon_phase is unknown, so four entries become two. An empty list is a valid choice and
// does not bring back the defaults. Data of another shape shows the defaults but stays in storage
// untouched.
test.each([
  [
    'renamed, repeated and unknown kinds',
    ['new_subscribers', 'gross_volume', 'new_subscriber_count', 'moon_phase'],
    ['new_subscriber_count', 'gross_volume'],
    ['new_subscriber_count', 'gross_volume'],
  ],
  ['an empty list', [], [], []],
  ['another shape', { charts: 1 }, defaults, { charts: 1 }],
])('%s in the stored list', async (_, stored, charts, left) => {
  const account = newAccount()
  await storeJson(keysOf(account).includedCharts, stored)
  await initAccountPreferences(account)
  expect(store.getState().includedCharts).toEqual(charts)
  expect(await readJson(keysOf(account).includedCharts)).toEqual(left)
})

test('preferences still load when storage is full', async () => {
  // Fails one write only, the one that stores the default charts of a new account. The loader logs
  // the error and still returns the list.
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('disk full'))
  await initAccountPreferences(newAccount())
  expect(store.getState().includedCharts).toEqual(defaults)
})

const defaultControls = {
  filter: 'one_week',
  units: {},
  compare: 'previous_period',
  selectedPillId: 'one_week',
  extendedPillConfig: null,
}

// In the record without pills, "today" has no stored unit, so 'day' is assumed. That is not the
// default unit for "today", hence the extended pill. In the last row "decade" falls back to one
// week, and the units lose "decade" for its unknown filter and "all" for its unknown unit.
test.each([
  ['nothing', undefined, defaultControls],
  ['another shape', [1], defaultControls],
  [
    'a record without pills and comparison',
    { filter: 'today', units: {} },
    {
      ...defaultControls,
      filter: 'today',
      selectedPillId: 'extended',
      extendedPillConfig: { filter: 'today', unit: 'day', compare: 'previous_period' },
    },
  ],
  [
    'units and filters of another version',
    { filter: 'decade', units: { one_week: 'day', decade: 'year', all: 'aeon' } },
    { ...defaultControls, units: { one_week: 'day' } },
  ],
])('stored time controls: %s', async (_, stored, expected) => {
  const account = newAccount()
  // Leaving the key absent takes the path for new accounts, whereas [1] takes the path for data
  // that fails the schema.
  if (stored) await storeJson(keysOf(account).chartsFilterAndUnits, stored)
  await initAccountPreferences(account)
  expect(store.getState().chartsFilterAndUnits).toEqual(expected)
})

test('the previous app’s date range is applied to the first account without one', async () => {
  await storeJson('migrated_graph_filter', 'four_weeks')
  const [first, second] = [newAccount(), newAccount()]
  await initAccountPreferences(first)
  const migrated = { ...defaultControls, filter: 'four_weeks', selectedPillId: 'four_weeks' }
  expect(await readJson(keysOf(first).chartsFilterAndUnits)).toEqual(migrated)
  // The first load removed the migrated value, so the second account finds none and gets the
  // defaults.
  await initAccountPreferences(second)
  expect(store.getState().chartsFilterAndUnits).toEqual(defaultControls)
})

test.each([null, newAccount()])('the latest load wins over a slower one (%p)', async (latest) => {
  const slow = initAccountPreferences(newAccount())
  // Waiting for both loads matters: the slow one has then reached its own check against the load
  // counter and had its chance to overwrite the store. The null row covers a sign-out during a
  // load.
  await Promise.all([slow, initAccountPreferences(latest)])
  expect(store.getState().account).toBe(latest)
})

/**
 * Loads an account with these charts and returns a function that reads its stored list later,
 * after the change under test.
 */
async function showing(charts: ChartTypeId[]) {
  const account = newAccount()
  await storeJson(keysOf(account).includedCharts, charts)
  await initAccountPreferences(account)
  return () => readJson(keysOf(account).includedCharts)
}

const [a, b, c, hidden] = ['gross_volume', 'net_volume', 'dispute_count', 'new_trial_count'] as const

// Changes are wrapped in functions so that they run after the account is loaded, not while the
// table is built. In the last row the new order c, a, b fills positions 0, 2 and 3, because the
// chart at position 1 is not among those given.
test.each<[string, ChartTypeId[], () => Promise<unknown>, unknown, ChartTypeId[]]>([
  ['added', [a], () => addIncludedChart(b), true, [a, b]],
  ['added again', [a], () => addIncludedChart(a), false, [a]],
  ['removed', [hidden, a], () => removeIncludedChart(a), true, [hidden]],
  ['the last one', [a], () => removeIncludedChart(a), false, [a]],
  ['reordered', [a, hidden, b, c], () => reorderIncludedCharts([c, a, b]), undefined, [c, hidden, a, b]],
])('a chart is %s', async (_, before, change, answer, after) => {
  const readStored = await showing(before)
  expect(await change()).toBe(answer)
  expect(store.getState().includedCharts).toEqual(after)
  expect(await readStored()).toEqual(after)
})

test('without an account a change is shown, not stored', async () => {
  // No account is loaded here, since the hook before each test left the store reset.
  await setChartsFilter('all')
  expect(store.getState().chartsFilterAndUnits.filter).toBe('all')
  expect(AppLogger.error).toHaveBeenCalledWith('AccountPreferences not initialized')
  expect(await AsyncStorage.getAllKeys()).toEqual([])
})

test('a new period keeps the custom range and the units, and drops the custom comparison unless asked', async () => {
  const customRange = { from: 1, to: 2 }
  const customCompareRange = { from: 3, to: 4 }
  const account = newAccount()
  await storeJson(keysOf(account).chartsFilterAndUnits, {
    ...defaultControls,
    units: { one_week: 'hour' },
    customRange,
    customCompareRange,
  })
  await initAccountPreferences(account)
  const controls = { filter: 'custom', unit: 'day', compare: 'previous_year' } as const
  // No customRange is passed, so the stored one must survive, and the unit for "custom" is added
  // beside the one for "one_week".
  await applyOverviewTimeControls({ ...controls, preserveCustomCompareRange: true })
  const changed = { filter: 'custom', units: { one_week: 'hour', custom: 'day' }, customRange }
  expect(store.getState().chartsFilterAndUnits).toMatchObject({ ...changed, customCompareRange })
  await setChartsFilter('custom')
  const stored = await readJson(keysOf(account).chartsFilterAndUnits)
  expect(stored).toMatchObject(changed)
  // The setter assigns undefined, which JSON cannot hold, so the property is absent from the
  // stored record.
  expect(stored).not.toHaveProperty('customCompareRange')
})

test('a chart is shown only to users who may see it', async () => {
  await showing(['net_volume', 'gross_volume', 'applications_gross_volume'])
  enableCharts((name) => name !== 'ChartGrossVolume')
  const { result, rerender } = renderHook(() => ({
    shown: useIncludedCharts(),
    others: useUnincludedCharts(),
  }))
  const { shown } = result.current
  expect(shown).toEqual(['net_volume'])
  expect(result.current.others.map(({ id }) => id)).not.toContain('applications_gross_earnings_volume')
  // New enablements with the same content make the selector run again. The list it builds is
  // equal, so the hook must hand back the previous object.
  enableCharts((name) => name !== 'ChartGrossVolume')
  rerender(undefined)
  expect(result.current.shown).toBe(shown)

  const { account } = store.getState()
  // Only the account flag changes, which reveals the chart reserved for platform accounts. The
  // gross volume chart stays hidden because its feature is still off.
  act(() => store.set({ ...store.getState(), account: { ...account, is_plexa_platform: true } as Account }))
  expect(result.current.shown).toEqual(['net_volume', 'applications_gross_volume'])
})

test('readiness is per account; the classic look shows an unsupported period as one week', async () => {
  const account = newAccount()
  await initAccountPreferences(account)
  await setChartsFilter('six_months')
  const { result } = renderHook(() => [
    useAccountPreferencesReady(account.token),
    useAccountPreferencesReady('acct_other'),
    useAccountPreferencesReady(undefined),
    useClassicChartsFilter(),
  ])
  expect(result.current).toEqual([true, false, false, 'one_week'])
})
