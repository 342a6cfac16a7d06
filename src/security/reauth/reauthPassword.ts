import { secureStore } from '@/platform/secureStore'
import { inOrder } from '@/storage/inOrder'
import { SecureStorageKeys } from '@/storage/keyNames'
import { secureStoreOptions } from '@/storage/secureStoreOptions'

const key = SecureStorageKeys.reauthPassword

// Keeps saves and deletes in call order.
const queue = inOrder()

/** Saves the password for biometric reauthentication. Rejects if the secure store fails. */
export function saveReauthPassword(password: string): Promise<void> {
  return queue(() => secureStore.setItem(key, password))
}

/** Rejects if the secure store fails, in which case the password may still be stored. */
export function clearReauthPassword(): Promise<void> {
  return queue(async () => {
    // Items with the app's access group are stored apart from those without; the password may be in either.
    const deletions = await Promise.allSettled([
      secureStore.deleteItem(key),
      secureStore.deleteItem(key, secureStoreOptions),
    ])
    for (const deletion of deletions) if (deletion.status === 'rejected') throw deletion.reason
  })
}

/** For sign-out, which deletes all of the user's data. */
export const clearReauthPasswordForLogin = clearReauthPassword
