/*
 * Runs the debug settings against raw records in device storage. A test either stores a record and
 * loads it, or calls the setter and looks at what was written, then compares this with what the
 * getter returns. The settings live in a module-level store that outlives a test, so storage is
 * cleared and loaded again before each one.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { getDebugSettings, initDebugSettingsFromStorage, setDebugSettings } from './debugSettings'

const stored = async () => JSON.parse((await AsyncStorage.getItem('debug_settings')) ?? 'null') as unknown
const store = (record: unknown) => AsyncStorage.setItem('debug_settings', JSON.stringify(record))
/**
 * The three fields that the stored form does not mark as optional; a record without one of them is
 * rejected.
 */
const required = { testMode: true, failNextFetchAccount: false, randomlyFailRequests: false }

beforeEach(async () => {
  for (const method of ['log', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation()
  await AsyncStorage.clear()
  await initDebugSettingsFromStorage()
})

test('a record from an older version keeps its values, and one without a required field is ignored', async () => {
  await store({ ...required, useNewUI: true })
  await initDebugSettingsFromStorage()
  expect(getDebugSettings()).toMatchObject({ testMode: true, useNewUI: true, networkLogLevel: 'basic' })
  // JSON.stringify drops an undefined value, so testMode is absent from the stored text. The whole
  // record is then ignored, which is why useNewUI falls back to false too.
  await store({ ...required, testMode: undefined, useNewUI: true })
  await initDebugSettingsFromStorage()
  expect(getDebugSettings()).toMatchObject({ testMode: false, useNewUI: false })
})

test('a load that changes no setting keeps the record, so that no screen renders again', async () => {
  const settings = getDebugSettings()
  await initDebugSettingsFromStorage()
  // toBe compares identity: an equal copy would fail here.
  expect(getDebugSettings()).toBe(settings)
})

test('only a record that differs from the defaults is kept', async () => {
  await setDebugSettings({ dsNativeBottomSheetHideSettingsButton: false })
  expect(await stored()).toMatchObject({ dsNativeBottomSheetHideSettingsButton: false })
  // True is the default, so the settings equal the defaults again and the key is removed; stored()
  // gives null for a missing key.
  await setDebugSettings({ dsNativeBottomSheetHideSettingsButton: true })
  expect(await stored()).toBeNull()
})

test('a change takes effect at once, and the last one ends up stored', async () => {
  const saves = [setDebugSettings({ testMode: true }), setDebugSettings({ useNewUI: true })]
  expect(getDebugSettings()).toMatchObject({ testMode: true, useNewUI: true })
  await Promise.all(saves)
  expect(await stored()).toMatchObject({ testMode: true, useNewUI: true })
})

test('a load undoes neither a pending change nor one that could not be saved', async () => {
  await store({ ...required, testMode: false, useNewUI: true })
  const loading = initDebugSettingsFromStorage()
  // The load merges this unsaved testMode: true over the stored false and keeps the stored
  // useNewUI: true; the save queued behind it then writes both.
  const saving = setDebugSettings({ testMode: true })
  await Promise.all([loading, saving])
  expect(getDebugSettings()).toMatchObject({ testMode: true, useNewUI: true })
  expect(await stored()).toMatchObject({ testMode: true, useNewUI: true })

  // The save catches this one failure, so the setter still resolves. Its testMode: false stays
  // among the unsaved changes and wins over the stored true at the next load.
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'))
  await setDebugSettings({ testMode: false })
  await initDebugSettingsFromStorage()
  expect(getDebugSettings().testMode).toBe(false)
})
