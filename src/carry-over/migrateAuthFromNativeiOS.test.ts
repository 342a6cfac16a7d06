/*
 * Checks that the previous iOS app's login moves into this app's storage and does not outlive a
 * sign-out. The secure store is mocked, and both the old and the new items live in it, told apart
 * by their options. Each test starts with a previous login in place.
 */
import { Platform } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import { secureStore } from '@/platform/secureStore'
import { clearCredentials } from '@/session/provider/clearCredentials'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState, writeStorageItem } from '@/storage/secureItems'
import { APP_GROUP } from '@/storage/secureStoreOptions'
import { migrateAuthFromNativeiOS } from './migrateAuthFromNativeiOS'

jest.mock('@/platform/secureStore')
jest.mock('./trackMigrationEvent')

const keys = [SecureStorageKeys.sessionID, SecureStorageKeys.sessionAPIKey]
/**
 * Each previous item has a keychain service named after its own key, so reading it back needs
 * these same options.
 */
const previous = (keychainService: string) => ({ keychainService, accessGroup: APP_GROUP })
const storePrevious = () =>
  Promise.all(keys.map((key) => secureStore.setItem(key, `of ${key}`, previous(key))))
const readPrevious = () => Promise.all(keys.map((key) => secureStore.getItem(key, previous(key))))
const read = () => Promise.all(keys.map(getStorageState))

beforeEach(async () => {
  // On another platform the migration returns before it touches any credential.
  jest.replaceProperty(Platform, 'OS', 'ios')
  for (const level of ['log', 'warn', 'error'] as const) jest.spyOn(AppLogger, level).mockReturnValue()
  await storePrevious()
})

test('the previous login is deleted once it is carried over, and at each sign-out', async () => {
  await migrateAuthFromNativeiOS()
  expect(await read()).toEqual(keys.map((key) => `of ${key}`))
  expect(await readPrevious()).toEqual([null, null])

  // Puts the old items back, to show that signing out deletes them by itself, without a migration
  // run.
  await storePrevious()
  await clearCredentials()
  expect(await readPrevious()).toEqual([null, null])
})

test('a sign-out completes even if the previous login cannot be deleted', async () => {
  await Promise.all(keys.map((key) => writeStorageItem(key, 'newer')))
  // Kept before the spy replaces it, so that the other deletions still take place.
  const { deleteItem } = secureStore
  jest.spyOn(secureStore, 'deleteItem').mockImplementation(async (key, options) => {
    // Matches only the previous items, whose service equals their key. This app's own must still
    // be gone at the end.
    if (options?.keychainService === key) throw new Error('Refused')
    await deleteItem(key, options)
  })
  await clearCredentials()
  expect(await read()).toEqual([null, null])
})
