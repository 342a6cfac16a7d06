/*
 * Runs `startLaunch` with the secure store, the languages and the app module mocked, and checks
 * what ends up in the `launch` store. Someone not signed in gets the landing page first; a stored
 * key, traces of a previous app or a start in the background lead straight to the app. The store
 * outlives a single test, so its first state is put back before each one, and also between the
 * starts within a test.
 */
import { AppState } from 'react-native'
import { getLanguages } from '@/platform/languages'
import { secureStore } from '@/platform/secureStore'
import { SecureStorageKeys } from '@/storage/keyNames'
import { secureStoreOptions } from '@/storage/secureStoreOptions'
import { launch } from './launch'
import { startLaunch } from './startLaunch'

jest.mock('@/platform/secureStore')
jest.mock('@/platform/languages', () => ({ getLanguages: jest.fn(() => ['en-US']) }))
// The app keeps its own installation id where the previous one had it.
const files: Record<string, string[]> = { nonuser: ['pref_unique_id'] }
// `files` is looked up at the time of the call, so a test can add or remove a file while it runs.
// A file that is not listed has no keys.
jest.mock('@/platform/sharedPreferences', () => ({
  SharedPreferences: { getAllKeys: (file: string) => files[file] ?? [] },
}))
jest.mock('./app', () => ({ app: 'the app' }))

/**
 * Taken before the first start, while the store still holds its initial state.
 */
const atFirst = launch.getState()
const key = SecureStorageKeys.sessionAPIKey

beforeEach(async () => {
  launch.set(atFirst)
  AppState.currentState = 'active'
  await secureStore.deleteItem(key, secureStoreOptions)
})

async function start() {
  await startLaunch()
  return launch.getState()
}

test('whoever is not signed in gets the landing page, in their language, before the app', async () => {
  jest.mocked(getLanguages).mockReturnValueOnce(['de-DE'])
  jest.doMock('@/intl/catalogues/de-DE/app.json', () => ({ 'tillbook_app.signIn': 'Anmelden' }))
  AppState.currentState = 'inactive' // as an iPhone says until the first screen stands
  const steps: string[] = []
  // This stands in for `set`, so the store itself does not change and `steps` keeps what each call
  // was given, in order. Reading the store at the end would show only the final state.
  const watch = jest.spyOn(launch, 'set').mockImplementation(({ landing, app }) => {
    steps.push(`${landing?.texts.signIn}, ${landing?.texts.createAccount}, ${app ? 'app' : 'no app'}`)
  })
  await startLaunch()
  watch.mockRestore()
  // The mocked catalogue holds only `signIn`, so the second text shows the fallback to the default
  // message.
  expect(steps[0]).toBe('Anmelden, Create account, no app')
  // One call brings the landing page, the other the app.
  expect(steps).toHaveLength(2)
})

test('a login, or what the previous app may have left of one, waits for the app', async () => {
  expect(await start()).toMatchObject({ landing: { chosen: null }, app: 'the app' })

  files['zorvak_secure_prefs'] = ['an encrypted name']
  launch.set(atFirst)
  expect(await start()).toMatchObject({ landing: null, app: 'the app' })
  // Removed so that only the stored key can decide the next start.
  delete files['zorvak_secure_prefs']

  await secureStore.setItem(key, 'uk_1', secureStoreOptions)
  launch.set(atFirst)
  expect(await start()).toMatchObject({ landing: null, app: 'the app' })
})

test('a start in the background loads the app at once: its tasks must be defined', async () => {
  AppState.currentState = 'background'
  expect(await start()).toMatchObject({ landing: null, app: 'the app' })
})
