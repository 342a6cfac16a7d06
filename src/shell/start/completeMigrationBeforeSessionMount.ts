/*
 * Prepares stored data one step at a time before the session is mounted. The awaited steps go
 * through attempt, which turns a rejection into a log entry, so the steps after it still run.
 * Attribution tracking starts last and is not awaited.
 */
import { trackAttributionOnLaunch } from '@/analytics/attribution'
import { migrateKeychainAccessibility } from '@/carry-over/migrateKeychainAccessibility'
import { runMigration } from '@/carry-over/runMigration'
import { AppLogger } from '@/observability/AppLogger'
import { initDebugSettingsFromStorage } from '@/session/access/debugSettings'
import { initFeatureFlagOverridesFromStorage } from '@/session/access/flagOverrides'
import { endEarlierInstallation } from './endEarlierInstallation'

/** Runs the migrations and loads the settings that the session needs. A failed step is logged and skipped. */
export async function completeMigrationBeforeSessionMount(): Promise<void> {
  AppLogger.log('[Migration] Starting native migration before SessionProvider mounts')
  await attempt(endEarlierInstallation, '[Migration] Failed to check for an earlier installation')
  await attempt(async () => {
    await runMigration()
    AppLogger.log('[Migration] runMigration complete')
  }, '[Migration] runMigration failed, continuing startup')
  await attempt(
    migrateKeychainAccessibility,
    '[Migration] Keychain accessibility migration failed, continuing startup',
  )
  await attempt(initDebugSettingsFromStorage, '[Migration] Failed to load debug settings, using defaults')
  await attempt(
    initFeatureFlagOverridesFromStorage,
    '[Migration] Failed to load feature flag overrides, using defaults',
  )
  AppLogger.log('[Migration] Complete, mounting SessionProvider')

  // Not awaited, so slow tracking cannot hold up the session. It needs its own catch because
  // attempt is not around it.
  trackAttributionOnLaunch().catch((error: unknown) =>
    AppLogger.warn('[Attribution] Launch tracking failed', error),
  )
}

/**
 * Awaiting inside the try is what catches a rejected promise; returning it unawaited would let the
 * failure reach the caller and skip the later steps.
 */
async function attempt(step: () => Promise<unknown>, failure: string): Promise<void> {
  try {
    await step()
  } catch (error) {
    AppLogger.error(failure, error)
  }
}
