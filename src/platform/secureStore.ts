import * as ExpoSecureStore from 'expo-secure-store'
import type { SecureStore, SecureStoreOptions } from './secureStore.types'

const accessible = {
  afterFirstUnlock: ExpoSecureStore.AFTER_FIRST_UNLOCK,
  afterFirstUnlockThisDeviceOnly: ExpoSecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  whenUnlocked: ExpoSecureStore.WHEN_UNLOCKED,
  whenUnlockedThisDeviceOnly: ExpoSecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
}

function translate(options: SecureStoreOptions = {}): ExpoSecureStore.SecureStoreOptions {
  const { keychainService, accessGroup, requireAuthentication, authenticationPrompt } = options
  return {
    ...(keychainService && { keychainService }),
    ...(accessGroup && { accessGroup }),
    ...(requireAuthentication && { requireAuthentication, authenticationPrompt }),
    ...(options.accessible && { keychainAccessible: accessible[options.accessible] }),
  }
}

export const secureStore: SecureStore = {
  getItem: (key, options) => ExpoSecureStore.getItemAsync(key, translate(options)),
  setItem: (key, value, options) => ExpoSecureStore.setItemAsync(key, value, translate(options)),
  deleteItem: (key, options) => ExpoSecureStore.deleteItemAsync(key, translate(options)),
}
