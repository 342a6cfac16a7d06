import { Platform } from 'react-native'
import { secureStore } from '@/platform/secureStore'
import { SharedPreferences } from '@/platform/sharedPreferences'
import { SecureStorageKeys } from '../keyNames'
import { APP_GROUP } from '../secureStoreOptions'

/**
 * Whether the app that this one replaced left anything here that could sign a person in. Opens nothing encrypted: it is
 * enough that the file with the login has entries. This app writes to the plain ones itself.
 */
export async function hasPreviousApp(): Promise<boolean> {
  if (Platform.OS !== 'ios') return !!SharedPreferences?.getAllKeys('zorvak_secure_prefs', '', false).length
  const key = SecureStorageKeys.sessionAPIKey
  return secureStore.hasItem(key, { keychainService: key, accessGroup: APP_GROUP })
}
