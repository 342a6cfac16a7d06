import { Platform } from 'react-native'
import { z } from 'zod'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import { SecureStorageKeys } from '@/storage/keyNames'
import { deleteStorageItem, getStorageState, writeStorageItem } from '@/storage/secureItems'

const doneStorage = createDeviceStorage('keychain_accessibility_migrated', z.boolean())

// These two are written under options of their own.
const { reauthPassword: _password, biometricEnrollmentBinding: _binding, ...items } = SecureStorageKeys

/**
 * Earlier versions stored items that an iPhone only shows while it is unlocked, so that what runs in the background found
 * nobody signed in. The keychain never changes that of an item: it has to be made anew. Nothing to do on Android.
 */
export async function migrateKeychainAccessibility(): Promise<void> {
  if (Platform.OS !== 'ios' || (await doneStorage.read(false))) return
  for (const key of Object.values(items)) {
    const value = await getStorageState(key)
    if (value === null) continue
    await deleteStorageItem(key)
    await writeStorageItem(key, value)
  }
  await doneStorage.update(true)
}
