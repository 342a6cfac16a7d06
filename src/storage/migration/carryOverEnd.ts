import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { createDeviceStorage } from '../createDeviceStorage'
import { StorageKeyNotFoundError } from '../storageErrors'
import { getMigrationErrorKind } from './migrationErrors'

function createMark(key: string) {
  const storage = createDeviceStorage(key, z.literal(true))
  let isSet = false
  return {
    isSet: () => isSet,
    async load(): Promise<void> {
      try {
        await storage.read()
        isSet = true
      } catch (error) {
        if (!(error instanceof StorageKeyNotFoundError)) throw error
      }
    },
    set(): Promise<void> {
      isSet = true
      return storage.update(true)
    },
  }
}

// A failed migration runs again on a later launch, or for a widget while the app is open. By then the user may have
// signed in again or signed out, and the previous app's data must not undo that.
const credentials = createMark('native_migration_credentials_ended')
const userData = createMark('native_migration_user_data_ended')

/** Loads the end markers. Rejects if they cannot be read, in which case nothing may be migrated. */
export const loadCarryOverEnd = () => Promise.all([credentials.load(), userData.load()])

/** Check this right before a write, after the last await. */
export const mayCarryOverCredentials = () => !credentials.isSet()

/** Whether the previous app's per-user data (as opposed to device settings) may still be migrated. */
export const mayCarryOverUserData = () => !userData.isSet()

/** Call before the credentials change. Takes effect synchronously and never rejects. */
export async function endCarryOver(event: 'sign_in' | 'sign_out'): Promise<void> {
  const marks = event === 'sign_out' ? [credentials, userData] : [credentials]
  try {
    await Promise.all(marks.map((mark) => mark.set()))
  } catch (error) {
    AppLogger.error('[Migration] Failed to record the end of the carry-over', {
      error_kind: getMigrationErrorKind(error),
    })
  }
}
