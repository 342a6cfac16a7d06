import { Platform } from 'react-native'
import { z } from 'zod'
import { createDeviceStorage } from '@/storage/createDeviceStorage'
import { SecureStorageKeys } from '@/storage/keyNames'
import { deleteStorageItem, getStorageState, writeStorageItem } from '@/storage/secureItems'

const doneStorage = createDeviceStorage('keychain_accessibility_migrated', z.boolean())

// These two are stored with their own options.
const { reauthPassword: _password, biometricEnrollmentBinding: _binding, ...items } = SecureStorageKeys

/**
 * Earlier versions stored items that iOS can read only while unlocked, so background tasks found no session. An item's
 * accessibility cannot be updated in place, so each is deleted and rewritten. No-op on Android.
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
