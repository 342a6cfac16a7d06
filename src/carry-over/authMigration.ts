/*
 * Determines and reports how a credential migration ended. `verifyCredentials` derives the outcome
 * from what secure storage holds, `reportAuthMigration` sends it to analytics, and
 * `isCompleteAuthOutcome` tells whether it is final.
 */
import { AppLogger } from '@/observability/AppLogger'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState } from '@/storage/secureItems'
import { trackMigrationEvent } from './trackMigrationEvent'

/** Whether each outcome completes the credential migration, so that it is not retried. */
const isComplete = {
  succeeded: true,
  partial: true,
  no_credentials: true,
  skipped_existing_session: true,
  failed: false,
  prefs_unavailable: false,
  secure_store_unavailable: false,
}

export type AuthMigrationOutcome = keyof typeof isComplete

export const isCompleteAuthOutcome = (outcome: AuthMigrationOutcome): boolean => isComplete[outcome]

export type AuthMigrationResult = {
  outcome: AuthMigrationOutcome
  /** How many of the two session credentials (session id and API key) are stored. */
  credentialsFound: number
  error?: unknown
}

/**
 * Returns its argument unchanged, so a caller can report and return in one expression. The `error`
 * field is not sent.
 */
export function reportAuthMigration(result: AuthMigrationResult): AuthMigrationResult {
  const { outcome, credentialsFound } = result
  trackMigrationEvent('native_migration.auth.completed', { outcome, credentials_found: credentialsFound })
  return result
}

export async function verifyCredentials(): Promise<AuthMigrationResult> {
  const sessionAPIKey = await getStorageState(SecureStorageKeys.sessionAPIKey)
  const sessionID = await getStorageState(SecureStorageKeys.sessionID)
  // Logs only whether a value exists, which keeps the credentials themselves out of the log.
  const describe = (value: string | null) => (value ? 'present' : 'MISSING')
  AppLogger.log(
    `[Migration] Verification: sessionAPIKey=${describe(sessionAPIKey)}, sessionID=${describe(sessionID)}`,
  )
  const credentialsFound = [sessionAPIKey, sessionID].filter(Boolean).length
  // The count is the index: 0 gives `no_credentials`, 1 `partial` and 2 `succeeded`. Keep the
  // order if you edit the list.
  const outcome = (['no_credentials', 'partial', 'succeeded'] as const)[credentialsFound] ?? 'succeeded'
  return { outcome, credentialsFound }
}
