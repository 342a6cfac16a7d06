export type SecureStoreOptions = {
  /** Entries of one service are kept apart from those of another. */
  keychainService?: string
  accessGroup?: string
  /** When the entry is readable: only while the phone is unlocked, after the first unlock, and so on. */
  accessible?:
    'afterFirstUnlock' | 'afterFirstUnlockThisDeviceOnly' | 'whenUnlocked' | 'whenUnlockedThisDeviceOnly'
  /** The OS prompts for biometrics on each read and write, and invalidates the entry when biometrics are added. */
  requireAuthentication?: boolean
  /** The message shown in the biometric prompt. */
  authenticationPrompt?: string
}

/** Small secrets, encrypted by the phone. An absent entry is null. */
export type SecureStore = {
  getItem: (key: string, options?: SecureStoreOptions) => Promise<string | null>
  setItem: (key: string, value: string, options?: SecureStoreOptions) => Promise<void>
  deleteItem: (key: string, options?: SecureStoreOptions) => Promise<void>
}
