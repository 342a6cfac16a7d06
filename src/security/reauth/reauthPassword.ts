import { secureStore } from '@/platform/secureStore'
import { inOrder } from '@/storage/inOrder'
import { SecureStorageKeys } from '@/storage/keyNames'
import { secureStoreOptions } from '@/storage/secureStoreOptions'

const key = SecureStorageKeys.reauthPassword

// A delete that was asked for after a save must also run after it.
const queue = inOrder()

/** Keeps the password for biometric reauthentication. Fails when the secure store does. */
export function saveReauthPassword(password: string): Promise<void> {
  return queue(() => secureStore.setItem(key, password))
}

/** Fails when the secure store does: then the password may still be there. */
export function clearReauthPassword(): Promise<void> {
  return queue(async () => {
    // Items of the app's group are kept apart from those without one, and a password may be under either.
    const deletions = await Promise.allSettled([
      secureStore.deleteItem(key),
      secureStore.deleteItem(key, secureStoreOptions),
    ])
    for (const deletion of deletions) if (deletion.status === 'rejected') throw deletion.reason
  })
}

/** For sign-out, which deletes everything of the user. */
export const clearReauthPasswordForLogin = clearReauthPassword
