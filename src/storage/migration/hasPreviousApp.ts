import { Platform } from 'react-native'
import { secureStore } from '@/platform/secureStore'
import { SharedPreferences } from '@/platform/sharedPreferences'
import { SecureStorageKeys } from '../keyNames'
import { APP_GROUP } from '../secureStoreOptions'

/** Whether the app that this one replaced left anything here that could sign a person in. Opens nothing encrypted. */
export async function hasPreviousApp(): Promise<boolean> {
  if (Platform.OS !== 'ios') return !!SharedPreferences?.getAllKeys('nonuser', '', false).length
  const key = SecureStorageKeys.sessionAPIKey
  return secureStore.hasItem(key, { keychainService: key, accessGroup: APP_GROUP })
}
