/*
 * Keeps secrets through expo-secure-store, after turning the app's options into the library's.
 * Reads and deletes go straight through. A write that requires authentication takes a longer path
 * on iOS, so that a new entry prompts as well.
 */
import * as ExpoSecureStore from 'expo-secure-store'
import { Platform } from 'react-native'
import type { SecureStore, SecureStoreOptions } from './secureStore.types'

const accessible = {
  afterFirstUnlock: ExpoSecureStore.AFTER_FIRST_UNLOCK,
  afterFirstUnlockThisDeviceOnly: ExpoSecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  whenUnlocked: ExpoSecureStore.WHEN_UNLOCKED,
  whenUnlockedThisDeviceOnly: ExpoSecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
}

/**
 * An option that is unset or falsy is left out altogether, since spreading undefined or false adds
 * no property. The prompt's message goes along only with `requireAuthentication`.
 */
function translate(options: SecureStoreOptions = {}): ExpoSecureStore.SecureStoreOptions {
  const { keychainService, accessGroup, requireAuthentication, authenticationPrompt } = options
  return {
    ...(keychainService && { keychainService }),
    ...(accessGroup && { accessGroup }),
    ...(requireAuthentication && { requireAuthentication, authenticationPrompt }),
    ...(options.accessible && { keychainAccessible: accessible[options.accessible] }),
  }
}

/** iOS prompts when a protected entry is read or overwritten, but not when it is created: so create it and read it. */
async function setWithPrompt(key: string, value: string, options: ExpoSecureStore.SecureStoreOptions) {
  // Without this, an existing entry would prompt twice for one write: on the overwrite and again
  // on the read.
  await ExpoSecureStore.deleteItemAsync(key, options)
  await ExpoSecureStore.setItemAsync(key, value, options)
  // This read raises the one prompt. If it rejects, the whole write rejects with the same error.
  const stored = await ExpoSecureStore.getItemAsync(key, options)
  if (stored !== value) throw new Error('The protected entry cannot be read back')
}

export const secureStore: SecureStore = {
  getItem: (key, options) => ExpoSecureStore.getItemAsync(key, translate(options)),
  setItem: (key, value, options) => {
    const set =
      Platform.OS === 'ios' && options?.requireAuthentication ? setWithPrompt : ExpoSecureStore.setItemAsync
    return set(key, value, translate(options))
  },
  deleteItem: (key, options) => ExpoSecureStore.deleteItemAsync(key, translate(options)),
}
