import { Platform } from 'react-native'
import { secureStore } from '@/platform/secureStore'
import { SecureStorageKeys } from '../keyNames'
import { APP_GROUP } from '../secureStoreOptions'

/** The login of the previous iOS app, which it kept under the same keys as this app. */
export const previousCredentialKeys = [SecureStorageKeys.sessionID, SecureStorageKeys.sessionAPIKey]

// Each item in a keychain service named after its key.
const optionsOf = (key: string) => ({ keychainService: key, accessGroup: APP_GROUP })

export const readPreviousCredential = (key: string) => secureStore.getItem(key, optionsOf(key))

export const deletePreviousCredential = (key: string) => secureStore.deleteItem(key, optionsOf(key))

/** For sign-out: iOS keeps these items when the app is deleted, and a new installation would sign in with them. */
export async function deletePreviousCredentials(): Promise<void> {
  if (Platform.OS === 'ios') await Promise.all(previousCredentialKeys.map(deletePreviousCredential))
}
