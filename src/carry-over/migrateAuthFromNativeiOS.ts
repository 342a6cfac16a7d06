import { Platform } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import { secureStore } from '@/platform/secureStore'
import { SecureStorageKeys } from '@/storage/keyNames'
import { loadCarryOverEnd, mayCarryOverCredentials } from '@/storage/migration/carryOverEnd'
import { writeStorageItem } from '@/storage/secureItems'
import { APP_GROUP } from '@/storage/secureStoreOptions'
import { type AuthMigrationResult, reportAuthMigration, verifyCredentials } from './authMigration'

// The previous app stored each item in a keychain service named after the item's key.
const items = [SecureStorageKeys.sessionID, SecureStorageKeys.sessionAPIKey]

export async function migrateAuthFromNativeiOS(): Promise<AuthMigrationResult> {
  AppLogger.log(`[Migration:iOS] Running on ${Platform.OS}, development build: ${__DEV__}`)
  if (Platform.OS !== 'ios') {
    AppLogger.log('[Migration:iOS] Not iOS, skipping')
    return { outcome: 'no_credentials', credentialsFound: 0 }
  }
  try {
    const existing = await verifyCredentials()
    if (existing.outcome === 'succeeded') {
      return reportAuthMigration({ ...existing, outcome: 'skipped_existing_session' })
    }
    await loadCarryOverEnd()
    for (const key of items) {
      const value = await secureStore.getItem(key, { keychainService: key, accessGroup: APP_GROUP })
      if (value && mayCarryOverCredentials()) await writeStorageItem(key, value)
    }
    return reportAuthMigration(await verifyCredentials())
  } catch (error) {
    return reportAuthMigration({ outcome: 'failed', credentialsFound: 0, error })
  }
}
