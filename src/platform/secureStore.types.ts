export type SecureStoreOptions = {
  /** Entries of one service are kept apart from those of another. */
  keychainService?: string
  accessGroup?: string
  /** Readable only while the phone is unlocked, after the first unlock, and so on. */
  accessible?:
    'afterFirstUnlock' | 'afterFirstUnlockThisDeviceOnly' | 'whenUnlocked' | 'whenUnlockedThisDeviceOnly'
  /** The phone asks for biometrics at every read and write, and forgets the entry when a finger or face is added. */
  requireAuthentication?: boolean
  /** What the phone says while it asks. */
  authenticationPrompt?: string
}

/** Small secrets, encrypted by the phone. An absent entry is null. */
export type SecureStore = {
  getItem: (key: string, options?: SecureStoreOptions) => Promise<string | null>
  setItem: (key: string, value: string, options?: SecureStoreOptions) => Promise<void>
  deleteItem: (key: string, options?: SecureStoreOptions) => Promise<void>
}
