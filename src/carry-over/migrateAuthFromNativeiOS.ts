/*
 * Carries the previous iOS app's login over into this app's secure storage and reports how that
 * went. A session that already exists takes precedence, and otherwise each old credential is
 * copied and the result verified. In both cases the old items are then deleted where this app
 * holds its own. Errors are reported as a failed outcome and do not reach the caller.
 */
import { Platform } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import { loadCarryOverEnd, mayCarryOverCredentials } from '@/storage/migration/carryOverEnd'
import { getMigrationErrorKind } from '@/storage/migration/migrationErrors'
import {
  deletePreviousCredential,
  previousCredentialKeys,
  readPreviousCredential,
} from '@/storage/migration/previousCredentials'
import { getStorageState, writeStorageItem } from '@/storage/secureItems'
import { type AuthMigrationResult, reportAuthMigration, verifyCredentials } from './authMigration'

export async function migrateAuthFromNativeiOS(): Promise<AuthMigrationResult> {
  AppLogger.log(`[Migration:iOS] Running on ${Platform.OS}, development build: ${__DEV__}`)
  if (Platform.OS !== 'ios') {
    AppLogger.log('[Migration:iOS] Not iOS, skipping')
    return { outcome: 'no_credentials', credentialsFound: 0 }
  }
  try {
    const existing = await verifyCredentials()
    if (existing.outcome === 'succeeded') {
      await deleteCarriedOver()
      return reportAuthMigration({ ...existing, outcome: 'skipped_existing_session' })
    }
    await loadCarryOverEnd()
    for (const key of previousCredentialKeys) {
      const value = await readPreviousCredential(key)
      // Asked after the read and right before the write, so that a change during the read still
      // counts.
      if (value && mayCarryOverCredentials()) await writeStorageItem(key, value)
    }
    // The outcome comes from verifying again, not from the number of values copied.
    const result = await verifyCredentials()
    await deleteCarriedOver()
    return reportAuthMigration(result)
  } catch (error) {
    return reportAuthMigration({ outcome: 'failed', credentialsFound: 0, error })
  }
}

/** Deletes the previous app's items that this app has now. What remains after a failure is deleted at sign-out. */
async function deleteCarriedOver(): Promise<void> {
  try {
    for (const key of previousCredentialKeys) {
      // An old item without a counterpart here is kept, since it may be the only copy.
      if (await getStorageState(key)) await deletePreviousCredential(key)
    }
  } catch (error) {
    AppLogger.warn('[Migration:iOS] Failed to delete the previous credentials', {
      error_kind: getMigrationErrorKind(error),
    })
  }
}
