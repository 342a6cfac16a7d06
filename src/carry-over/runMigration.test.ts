/*
 * Runs the whole migration against in-memory storage and checks what ends up stored and which
 * analytics events were sent. Files of the previous app, both stores and the event list live in
 * this module, while start() loads fresh copies of the code under test, so several starts in one
 * test act as several launches of the app on one device. Tests set the files and the refused
 * operations before calling start(), then compare the stores and events.
 */
import type * as CarryOverEnd from '@/storage/migration/carryOverEnd'
import type * as RunMigration from './runMigration'

/**
 * Outer keys are preference files or cookie jars, inner keys the entries in them.
 */
type Files = Record<string, Record<string, string | number | boolean>>

// Device state that survives an app restart.
let mockFiles: Files | null
/**
 * Jest hoists jest.mock calls above the imports and lets their factories use outer variables only
 * if the names begin with "mock", so these names must keep that prefix.
 */
const mockStored = new Map<string, string>()
const mockSecure = new Map<string, string>()
const mockEvents: Record<string, unknown>[] = []
/** Storage operations that should fail. */
let mockRefused: { stored?: string; secure?: string; encrypted?: boolean }

/**
 * Serves all the typed getters, which therefore return the value as the fixture holds it, without
 * conversion. A missing file or key reads as null.
 */
const mockRead = (file: string, key: string, isEncrypted: boolean) => {
  if (isEncrypted && mockRefused.encrypted) throw new Error('Keystore key generation failed')
  return mockFiles?.[file]?.[key] ?? null
}
// The factory runs when the module is first loaded after a reset, so mockFiles must be set before
// that. With null files, SharedPreferences itself is null.
jest.mock('@/platform/sharedPreferences', () => ({
  SharedPreferences: mockFiles && {
    getString: mockRead,
    getInt: mockRead,
    getLong: mockRead,
    getBoolean: mockRead,
    getAllKeys: (file: string, prefix: string) =>
      Object.keys(mockFiles?.[file] ?? {}).filter((key) => key.startsWith(prefix)),
    // Cookies are read as unencrypted, so they stay readable when encrypted reads are refused.
    getCookieValue: (jar: string, key: string) => mockRead(jar, key, false),
  },
}))
jest.mock('@react-native-async-storage/async-storage', () => ({
  getItem: async (key: string) => mockStored.get(key) ?? null,
  setItem: async (key: string, value: string) => {
    // Throws before the map changes, so a refused key keeps its earlier value.
    if (mockRefused.stored === key) throw new Error('No room')
    mockStored.set(key, value)
  },
  removeItem: async (key: string) => void mockStored.delete(key),
}))
jest.mock('@/platform/secureStore', () => ({
  secureStore: {
    getItem: async (key: string) => mockSecure.get(key) ?? null,
    setItem: async (key: string, value: string) => {
      if (mockRefused.secure === key) throw new Error('Refused')
      mockSecure.set(key, value)
    },
    deleteItem: async (key: string) => void mockSecure.delete(key),
  },
}))
jest.mock('@/analytics/sendEventToServer', () => ({
  // Metadata arrives as JSON text. It is flattened next to the shortened name, so
  // 'native_migration.started' is recorded as 'started'.
  sendEventToServer: async ({ event_name: name, event_metadata: fields }: Record<string, string>) =>
    void mockEvents.push({ ...JSON.parse(fields!), name: name!.replace('native_migration.', '') }),
}))

const sessionID = 'com.zorvak.tillbook.sessionId'
const sessionAPIKey = 'com.zorvak.tillbook.sessionAPIKey'

/**
 * Some entries conflict on purpose of the checks: session_id is 'older' while the cookie jar holds
 * 'cookie', and use_test_mode differs between two files. The first test expects the cookie as
 * session, 'false' in the secure store and testMode true in debug_settings.
 */
const previousApp: Files = {
  nonuser: {
    data_version: 3,
    pref_unique_id: 'device',
    'AppSettings:appearance': 'dark',
    'TodayWidget:account:7': 'acct_1',
    'TodayWidget:statTypes:7': 'Payments',
    'last_seen_notifications_permission_dialog:acct_1': 1700000000000,
  },
  user: { use_test_mode: false },
  zorvak_secure_prefs: { session_id: 'older', session_api_key: 'key' },
  kelmor: { 'https://tillbook.zorvak.com/|__Host-session': 'cookie' },
  ZORVAK_PREFERENCES: {
    'INCLUDED_TRENDS-acct_1': 'NET_VOLUME',
    charts_last_selected_tab: 'ALL',
    use_test_mode: true,
  },
}
/**
 * Values are the JSON text as stored, not parsed objects. For debug_settings only the test mode
 * part is compared.
 */
const carriedOver = {
  appearance: '"dark"',
  'enabled_charts-acct_1': '["net_volume"]',
  migrated_graph_filter: '"all"',
  'TodayWidget:config:7': '{"widgetId":7,"accountToken":"acct_1","statTypes":["successful_charge_count"]}',
  push_notification_permission_dialog_shown: '1700000000000',
  debug_settings: expect.stringContaining('"testMode":true') as string,
}

/** Reloads the modules, as an app restart does. */
const start = () => {
  // Drops module state, such as a run in progress; the maps above are outside the reloaded modules
  // and survive.
  jest.resetModules()
  return {
    ...jest.requireActual<typeof RunMigration>('./runMigration'),
    ...jest.requireActual<typeof CarryOverEnd>('@/storage/migration/carryOverEnd'),
  }
}
/**
 * Leaves out the migration's own bookkeeping, whose keys start with native_migration. The key
 * migrated_graph_filter does not, so it stays in.
 */
const readStored = () =>
  Object.fromEntries([...mockStored].filter(([key]) => !key.startsWith('native_migration')))
const readRecord = () => JSON.parse(mockStored.get('native_migration_build_version') ?? 'null') as unknown
const getEvents = (name: string) => mockEvents.filter((event) => event['name'] === name)

beforeEach(() => {
  mockFiles = previousApp
  mockRefused = {}
  for (const store of [mockStored, mockSecure]) store.clear()
  // The mock holds on to this array, so it is emptied in place.
  mockEvents.length = 0
  for (const level of ['log', 'warn', 'error'] as const) jest.spyOn(console, level).mockImplementation()
})

test('session and settings are migrated once, even with concurrent calls', async () => {
  const { runMigration } = start()
  await Promise.all([runMigration(), runMigration()])
  expect(Object.fromEntries(mockSecure)).toEqual({
    data_version: '4',
    device_id: 'device',
    use_test_mode: 'false',
    [sessionID]: 'cookie',
    [sessionAPIKey]: 'key',
  })
  expect(readStored()).toEqual(carriedOver)
  expect(mockEvents).toEqual([
    { name: 'started', build_version: 'mock' },
    { name: 'auth.completed', outcome: 'succeeded', credentials_found: 2 },
    { name: 'prefs.completed', steps_succeeded: 6, steps_failed: 0 },
    { name: 'completed', build_version: 'mock', duration_ms: expect.any(Number) as number },
  ])
  // A fresh start has no memory of the first run, so only the stored record can keep the event
  // count at four.
  await start().runMigration()
  expect(mockEvents).toHaveLength(4)
})

// Layouts 2 and 5 lie on either side of the accepted one. Without usable credentials data_version
// still becomes '4', but for layout 5 only the cookie is carried over and no data_version is
// written.
test.each([
  ['no previous app', {}, 'no_credentials', { data_version: '4' }],
  [
    'too old a layout',
    { ...previousApp, nonuser: { data_version: 2 }, kelmor: {} },
    'no_credentials',
    { data_version: '4' },
  ],
  ['a newer layout', { ...previousApp, nonuser: { data_version: 5 } }, 'partial', { [sessionID]: 'cookie' }],
])('with %s its preferences are left alone', async (_, files: Files, outcome, secure) => {
  mockFiles = files
  await start().runMigration()
  expect(getEvents('auth.completed')).toMatchObject([{ outcome }])
  expect(Object.fromEntries(mockSecure)).toEqual(secure)
  expect(readRecord()).toMatchObject({ status: 'completed' })
})

// The last column lists the terminal flag of each expected failure event. Other failures get three
// attempts, key store failures two; the remaining launches out of five must report nothing.
test.each([
  ['the previous app cannot be read', () => (mockFiles = null), 'unknown', [false, false, true]],
  ['the key store refuses', () => (mockRefused = { encrypted: true }), 'keystore', [false, true]],
  [
    'credentials cannot be written',
    () => (mockRefused = { secure: sessionID }),
    'unknown',
    [false, false, true],
  ],
])('while %s, it is tried a few times, then never again', async (_, breakPhone, category, terminal) => {
  breakPhone()
  for (let day = 0; day < 5; day += 1) await start().runMigration()
  expect(getEvents('failed')).toMatchObject(
    terminal.map((isTerminal) => ({ phase: 'auth', category, terminal: isTerminal })),
  )
  expect(readRecord()).toMatchObject({ status: 'skipped_permanent', reason: category })
})

test('a failed setting does not affect the others, and newer choices are kept', async () => {
  mockRefused = { stored: 'enabled_charts-acct_1' }
  mockStored.set('appearance', '"light"')
  await start().runMigration()
  const { 'enabled_charts-acct_1': _failed, ...others } = carriedOver
  expect(readStored()).toEqual({ ...others, appearance: '"light"' })
  // The mock throws 'No room', yet the event says 'Error': the message text is not reported.
  expect(getEvents('prefs.step_failed')).toMatchObject([
    { pref_step: 'chart_preferences', error_message: 'Error' },
  ])
  // The appearance that was kept counts as a succeeded step, which gives five and one out of six.
  expect(getEvents('prefs.completed')).toMatchObject([{ steps_succeeded: 5, steps_failed: 1 }])
})

test('when completion cannot be recorded, the latch still stops the next run', async () => {
  mockRefused = { stored: 'native_migration_build_version' }
  await start().runMigration()
  await start().runMigration()
  expect(getEvents('started')).toHaveLength(1)
  expect(getEvents('failed')).toMatchObject([
    {
      phase: 'state_persist',
      terminal: true,
      error_message: 'Failed to persist migration state: Error',
    },
  ])
})

// After a sign-in all settings but debug_settings still arrive; after a sign-out only the two that
// are not tied to an account or widget do.
test.each([
  [
    'sign_in',
    [
      'appearance',
      'enabled_charts-acct_1',
      'migrated_graph_filter',
      'TodayWidget:config:7',
      'push_notification_permission_dialog_shown',
    ],
  ],
  ['sign_out', ['appearance', 'migrated_graph_filter']],
] as const)('a late run does not undo a %s', async (event, settings) => {
  await start().endCarryOver(event)
  // Written after the event, as a newer session would be; the run must neither replace it nor add
  // the old cookie.
  mockSecure.set(sessionAPIKey, 'newer')
  await start().runMigration()
  expect(Object.fromEntries(mockSecure)).toEqual({ [sessionAPIKey]: 'newer' })
  expect(Object.keys(readStored()).sort()).toEqual([...settings].sort())
  expect(getEvents('auth.completed')).toMatchObject([{ outcome: 'partial' }])
})
