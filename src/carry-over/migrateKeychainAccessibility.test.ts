/*
 * Checks in one sequence that Android is left alone, that a failed run on iOS is repeated, and
 * that a finished one is not. The calls build on each other's stored state, so their order
 * matters.
 */
import { Platform } from 'react-native'
import { secureStore } from '@/platform/secureStore'
import { SecureStorageKeys } from '@/storage/keyNames'
import { secureStoreOptions } from '@/storage/secureStoreOptions'
import { migrateKeychainAccessibility } from './migrateKeychainAccessibility'

jest.mock('@/platform/secureStore')

const { sessionID, reauthPassword } = SecureStorageKeys

test('credentials are recreated once, on iOS only, with a retry if the phone was locked', async () => {
  await secureStore.setItem(sessionID, 'sess_1', secureStoreOptions)
  // Stored without the shared options. It must not appear among the writes at the end.
  await secureStore.setItem(reauthPassword, 'saved')
  const write = jest.spyOn(secureStore, 'setItem')

  jest.replaceProperty(Platform, 'OS', 'android')
  await migrateKeychainAccessibility()
  jest.replaceProperty(Platform, 'OS', 'ios')
  // Fails the first read only. That run ends before it is marked as done, so the next call starts
  // over.
  jest.spyOn(secureStore, 'getItem').mockRejectedValueOnce(new Error('User interaction is not allowed.'))
  await expect(migrateKeychainAccessibility()).rejects.toThrow('User interaction')
  expect(write).not.toHaveBeenCalled()

  await migrateKeychainAccessibility()
  await migrateKeychainAccessibility()
  // Two more calls, but a single write: the second finds the migration done.
  expect(write.mock.calls).toEqual([[sessionID, 'sess_1', secureStoreOptions]])
})
