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

// A failed carry-over runs again at a later start, or beside the open app for a widget. By then the person may have
// signed in anew, or signed out for good: what the previous app left must not undo that.
const credentials = createMark('native_migration_credentials_ended')
const userData = createMark('native_migration_user_data_ended')

/** Fails when nobody can tell, and then nothing may be carried over. */
export const loadCarryOverEnd = () => Promise.all([credentials.load(), userData.load()])

/** Ask right before a write, after the last wait. */
export const mayCarryOverCredentials = () => !credentials.isSet()

/** What the previous app kept for its user rather than for the phone. */
export const mayCarryOverUserData = () => !userData.isSet()

/** Call it before the credentials change. Takes effect at once and never fails. */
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
