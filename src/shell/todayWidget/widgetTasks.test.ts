/*
 * Runs `updateWidgets` and `deleteWidgets` with a mocked server, clock and native preferences, and
 * checks what the widget is told to show and what storage holds afterwards. `configure` saves a
 * set-up for widget 7, `serve` decides the server's answers, and `update` sets the clock, runs one
 * update and returns the faces in the order they were sent. A fetch normally gives two faces,
 * `Loading` and then the result, so several tests look only at the last one. Storage is emptied
 * before each test, so a test that needs a configured widget calls `configure` itself.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { sendEventToServer } from '@/analytics/sendEventToServer'
import { getIntlConfig } from '@/intl/getIntlConfig'
import { todayWidget } from '@/platform/todayWidget'
import { setDebugSettings } from '@/session/access/debugSettings'
import { clearAllUserStorages } from '@/storage/createUserStorage'
import { endCarryOver } from '@/storage/migration/carryOverEnd'
import {
  getTodayWidgetConfig,
  getWidgetCachedData,
  saveTodayWidgetConfig,
} from '@/ui/screen/TodayWidget/todayWidgetStorage'
import { createWidgetFormatters } from '@/ui/screen/TodayWidget/widgetFormatters'
import { deleteWidgets, updateWidgets } from './widgetTasks'

/**
 * The `mock` prefix is required: Jest hoists the `jest.mock` calls and lets their factories refer
 * only to outer variables named this way.
 */
const mockFetch = jest.fn<Promise<Response>, [string]>()
/**
 * Holds the entries of every preferences file, as the mocked methods ignore the file name.
 */
const mockPreferences = new Map<string, string | boolean>()
jest.mock('@/platform/secureStore')
jest.mock('@/analytics/sendEventToServer', () => ({ sendEventToServer: jest.fn(async () => 200) }))
jest.mock('@/transport/http/loadKelmorFetch', () => ({ loadKelmorFetch: async () => mockFetch }))
jest.mock('@/transport/http/useDisplayTimeZone', () => ({ getDeviceTimeZone: () => 'Europe/Berlin' }))
jest.mock('@/platform/sharedPreferences', () => ({
  SharedPreferences: {
    getAllKeys: (_file: string, prefix: string) =>
      [...mockPreferences.keys()].filter((key) => key.startsWith(prefix)),
    getString: (_file: string, key: string) => mockPreferences.get(key) ?? null,
    getBoolean: (_file: string, key: string) => mockPreferences.get(key) ?? null,
    putBoolean: (_file: string, key: string, value: boolean) => mockPreferences.set(key, value),
  },
}))

// The 2nd in Berlin, while it is still the 1st in New York.
const now = Date.parse('2026-03-02T01:30:00Z')
/**
 * Midnight of 1 March in New York (UTC-5), in seconds. A range built from the phone's date would
 * start on the 2nd instead.
 */
const businessDay = Date.parse('2026-03-01T05:00:00Z') / 1000
const config = {
  widgetId: 7,
  accountToken: 'acct_1',
  statTypes: ['successful_charge_count', 'gross_volume'],
} as const
/**
 * The spread turns the readonly tuple that `as const` makes into a mutable array.
 */
const configure = (accountToken = 'acct_1') =>
  saveTodayWidgetConfig({ ...config, accountToken, statTypes: [...config.statTypes] })

/**
 * Sets the answers to all later requests. `beforeChart` runs while a chart request is open, which
 * lets a test change storage in the middle of an update.
 */
function serve({ rights = ['chart_read'], beforeChart = async () => {} } = {}) {
  const user = {
    token: 'usr_1',
    name: 'Ada',
    email: 'a@example.com',
    email_confirmed: true,
    two_factor_enabled: true,
    permissions: 'admin',
  }
  const account = {
    token: 'acct_1',
    workspace_id: 'wksp_1',
    nickname: 'Bakery',
    activated: true,
    created: 1,
    timezone: 'America/New_York',
    default_currency: 'usd',
    address: { country: 'US' },
    full_permission_set: rights,
    user,
  }
  mockFetch.mockImplementation(async (path) => {
    if (!path.startsWith('/ajax/charts/')) return Response.json(account)
    await beforeChart()
    const value = path.includes('gross_volume') ? 60_000 : 6
    // The points start at 0:00, 1:00 and 2:00, but `last_job_date` is 1:00. Only the first two are
    // expected to count: 6 + 6 gives 12 payments, and 60,000 + 60,000 cents gives $1.2K.
    const data = [0, 1, 2].map((hours) => ({ start_time: businessDay + hours * 3600, value }))
    return Response.json({ data, total: 1, currency: 'usd', last_job_date: businessDay + 3600 })
  })
}

const show = jest.spyOn(todayWidget, 'updateWidget')

/** Runs an update `ms` after the start, and returns what the widget was told to show. */
async function update(ms = 0, isUserRefresh = false) {
  jest.spyOn(Date, 'now').mockReturnValue(now + ms)
  // Drops the faces of earlier updates in the same test, so the result holds this run's alone.
  show.mockClear()
  await updateWidgets([7], isUserRefresh)
  return show.mock.calls.map(([face]) => face)
}

beforeEach(async () => {
  await AsyncStorage.clear()
  mockPreferences.clear()
  // `mockClear` forgets the calls but keeps the implementation, so `serve()` has to bring back the
  // default answers after a test that changed them.
  mockFetch.mockClear()
  serve()
})

test.each([
  [96_50, 'usd', '$96.50'],
  [181_83, 'usd', '$182'],
  [1_234_50, 'usd', '$1.23K'],
  [960, 'jpy', '¥960'],
])('an amount of %i (%s) reads %s', async (total, currency, text) => {
  const { formatValue } = createWidgetFormatters(await getIntlConfig('UTC'))
  expect(formatValue({ total, currency }, 'currency')).toBe(text)
})

test('it shows the figures of the business’s day, with the phone’s time', async () => {
  await configure()
  expect(await update()).toMatchObject([
    { status: 'Loading', notice: 'Loading...' },
    {
      status: 'Updated',
      title: 'Bakery',
      notice: null,
      link: 'zorvak://home?source=today_widget&account=acct_1',
      displayData: {
        updateTime: expect.stringMatching(/^2:30\sAM$/),
        stats: [
          { label: 'Payments', value: '12' },
          { label: 'Gross volume', value: '$1.2K' },
        ],
      },
    },
  ])
  // The range ends on the last second of the New York day, 86,400 - 1 seconds after its start.
  expect(mockFetch.mock.lastCall?.[0]).toBe(
    `/ajax/charts/gross_volume?start_time=${businessDay}&end_time=${businessDay + 86_399}&unit=day`,
  )
})

// Figures stay fresh for less than a minute. At 59,999 ms the update goes straight to `Updated`,
// at 60,000 ms it loads again, and a refresh by the user loads again even after 1 ms.
test.each([
  [59_999, false, ['Updated']],
  [60_000, false, ['Loading', 'Updated']],
  [1, true, ['Loading', 'Updated']],
])('%i ms after a fetch (asked by the user: %s) it shows %j', async (ms, isUserRefresh, statuses) => {
  await configure()
  await update()
  expect((await update(ms, isUserRefresh)).map(({ status }) => status)).toEqual(statuses)
})

test('offline it keeps the cached figures and names their day; set up anew, it has none to show', async () => {
  await configure()
  await update()
  // Replaces what `serve` set up, so the account request fails as well as the charts.
  mockFetch.mockRejectedValue(new Error('offline'))
  expect((await update(86_400_000)).at(-1)).toMatchObject({
    status: 'Updated',
    displayData: { updateTime: expect.stringMatching(/3\/2|Mar 2/), accountName: 'Bakery' },
  })
  // The new set-up names another account, so the figures of `acct_1` must not appear, not even on
  // the loading face.
  await configure('acct_2')
  expect(await update()).toMatchObject([{ displayData: null }, { status: 'Error', error: 'General' }])
})

test('figures of test mode are labelled, and not shown after a switch to live mode', async () => {
  await configure()
  await setDebugSettings({ testMode: true })
  expect((await update()).at(-1)).toMatchObject({ title: 'Test mode · Bakery' })
  await setDebugSettings({ testMode: false })
  // Only 1 ms has passed, so the cached figures would still be fresh. The loading face without
  // data shows that the mode counts as well as the age.
  expect(await update(1)).toMatchObject([{ displayData: null }, { title: 'Bakery' }])
})

test('without the permission it forgets the figures', async () => {
  await configure()
  await update()
  serve({ rights: [] })
  // A full minute later the cache is stale, so this update fetches the account and finds the
  // changed rights.
  expect((await update(60_000)).at(-1)).toMatchObject({ error: 'InsufficientPermission', displayData: null })
  expect(await getWidgetCachedData(7)).toBeNull()
})

// Each action is passed as `beforeChart`, so it happens after the update has started and before
// its figures arrive.
test.each([
  ['a sign-out', clearAllUserStorages],
  ['a removal', () => deleteWidgets([7])],
  ['a new set-up', () => configure('acct_2')],
])('a fetch that is overtaken by %s stores and shows nothing', async (_name, beforeChart) => {
  await configure()
  serve({ beforeChart })
  // The match also checks the length: after `Loading` comes neither a result nor an error.
  expect(await update()).toMatchObject([{ status: 'Loading' }])
  expect(await getWidgetCachedData(7)).toBeNull()
})

test('a widget without a configuration asks for one, and its placing is reported once', async () => {
  // The first update turns this flag into the `enabled` event. The second update finds nothing
  // left to report and adds only its own `refreshed` event.
  mockPreferences.set('pending_enabled', true)
  const send = jest.mocked(sendEventToServer).mockClear()
  expect(await update()).toMatchObject([{ status: 'ConfigurationRequired', accountToken: null, link: null }])
  await update(0, true)
  expect(mockFetch).not.toHaveBeenCalled()
  expect(send.mock.calls.flat()).toMatchObject([
    { event_name: 'today_widget.enabled' },
    { event_name: 'today_widget.refreshed', widget_count: 1, refresh_source: 'os' },
    { event_name: 'today_widget.refreshed', refresh_source: 'manual' },
  ])
})

test('the previous app’s widgets are taken over, but neither over a newer set-up nor after a sign-out', async () => {
  // Both widgets have an old set-up, but only widget 7 also gets a new one. It shows which of the
  // two wins, and widget 12 shows the conversion, which keeps the order of the figures.
  for (const id of [7, 12]) {
    mockPreferences
      .set(`TodayWidget:account:${id}`, 'acct_old')
      .set(`TodayWidget:statTypes:${id}`, 'GrossVolume,Payments')
  }
  await configure()
  // This update names widget 7 alone, yet the set-up of widget 12 is expected to be readable
  // afterwards.
  await update()
  expect(await getTodayWidgetConfig(7)).toEqual(config)
  expect(await getTodayWidgetConfig(12)).toEqual({
    widgetId: 12,
    accountToken: 'acct_old',
    statTypes: ['gross_volume', 'successful_charge_count'],
  })

  // This clears the converted set-ups, but the old entries stay in `mockPreferences`. It is
  // therefore the ended carry-over that keeps them from being taken over again.
  await AsyncStorage.clear()
  await endCarryOver('sign_out')
  expect(await update()).toMatchObject([{ status: 'ConfigurationRequired' }])
})
