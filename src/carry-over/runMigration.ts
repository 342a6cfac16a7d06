/*
 * Moves the session first and the settings second, using the functions for the current platform,
 * and records the result so that later launches skip the work. The guard holds the stored state:
 * it decides whether a run is due, counts failed attempts, and marks completion or a permanent
 * skip. An incomplete session does not stop the settings from being moved, but it does keep the
 * run from being marked complete. Failures before completion go through the error handler, while a
 * failure to record completion has its own path, because by then the work is done.
 */
import { nativeBuildVersion } from 'expo-application'
import { Platform } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import {
  classifyMigrationError,
  getMigrationErrorKind,
  shouldRetry,
} from '@/storage/migration/migrationErrors'
import { isCompleteAuthOutcome } from './authMigration'
import { createBuildMigrationGuard } from './createBuildMigrationGuard'
import { migrateAuthFromNativeiOS } from './migrateAuthFromNativeiOS'
import { migrateFromNativeAndroid } from './migrateFromNativeAndroid'
import { migratePreferencesFromNativeAndroid } from './migratePreferencesFromNativeAndroid'
import { migratePreferencesFromNativeiOS } from './migratePreferencesFromNativeiOS'
import { trackMigrationEvent } from './trackMigrationEvent'

type Phase = 'auth' | 'preferences' | 'state_persist'

const platform = Platform.OS === 'ios' ? 'ios' : 'android'
const migrateAuth = platform === 'ios' ? migrateAuthFromNativeiOS : migrateFromNativeAndroid
const migratePreferences =
  platform === 'ios' ? migratePreferencesFromNativeiOS : migratePreferencesFromNativeAndroid

const guard = createBuildMigrationGuard('native_migration_build_version')

/**
 * The run in progress, or null between runs.
 */
let running: Promise<void> | null = null

/**
 * Migrates the previous app's session and settings, once. App launch and the widgets may call this concurrently and
 * share one run. Never rejects: failures are reported and retried on a later launch.
 */
export function runMigration(): Promise<void> {
  // Callers during a run get the same promise. Once it settles the field is cleared, so a later
  // call asks the guard again.
  running ??= runIfDue().finally(() => {
    running = null
  })
  return running
}

async function runIfDue(): Promise<void> {
  if (await guard.shouldMigrate()) await runMigrationInner()
}

async function runMigrationInner(): Promise<void> {
  const buildVersion = nativeBuildVersion ?? ''
  const startTime = Date.now()
  trackMigrationEvent('native_migration.started', { build_version: buildVersion })

  // Created once per run, since both the auth and the preferences failure may reach it and must
  // share its isFinal flag.
  const handleError = createErrorHandler(buildVersion)
  // Kept outside the try so that the catch can tell which phase threw.
  let phase: Phase = 'auth'
  let isComplete = false
  try {
    AppLogger.log(`[Migration] Running auth migration on ${platform}`)
    const { outcome, credentialsFound, error } = await migrateAuth()
    AppLogger.log(`[Migration] Auth migration outcome=${outcome}, credentialsFound=${credentialsFound}`)
    // Not a throw: the failure is handled and the settings still follow. When no error came with
    // the outcome, one is made from it.
    if (!isCompleteAuthOutcome(outcome)) await handleError(error ?? new AuthOutcomeError(outcome), phase)

    phase = 'preferences'
    AppLogger.log(`[Migration] Running prefs migration on ${platform}`)
    await migratePreferences()
    AppLogger.log('[Migration] Prefs migration completed')
    // Set last, so an exception from the settings leaves it false and completion is not recorded.
    isComplete = isCompleteAuthOutcome(outcome)
  } catch (error) {
    AppLogger.error('[Migration] Failed:', { phase, ...describe(error) })
    await handleError(error, phase)
  }
  if (!isComplete) return

  try {
    // Completion is stored before the event is sent, so a failed write is not also reported as
    // completed.
    await guard.markComplete()
    AppLogger.log(`[Migration] Stored build version ${buildVersion}`)
    trackMigrationEvent('native_migration.completed', {
      build_version: buildVersion,
      duration_ms: Date.now() - startTime,
    })
  } catch (error) {
    await handlePersistFailure(error, buildVersion)
  }
}

/**
 * Carries an incomplete outcome as an error, both in the message and as code.
 */
class AuthOutcomeError extends Error {
  readonly code: string

  constructor(outcome: string) {
    super(`auth outcome: ${outcome}`)
    this.code = outcome
  }
}

const describe = (error: unknown) => ({
  category: classifyMigrationError(error),
  error_kind: getMigrationErrorKind(error),
})

/**
 * Reports the kind of error rather than its message, cut to 1000 characters.
 */
const stringifyError = (error: unknown) => getMigrationErrorKind(error).slice(0, 1000)

/** The handler records a failed attempt or skips the migration permanently. After a skip it only reports errors. */
function createErrorHandler(buildVersion: string) {
  // Becomes true only once a skip has been stored; a later failure in the same run is then
  // reported without counting another attempt.
  let isFinal = false

  return async (error: unknown, phase: Phase): Promise<void> => {
    const category = classifyMigrationError(error)
    const text = stringifyError(error)
    const report = (terminal: boolean, ...notes: string[]) =>
      trackMigrationEvent('native_migration.failed', {
        build_version: buildVersion,
        phase,
        category,
        terminal,
        error_message: [text, ...notes].join('; '),
      })
    /** Reports the failure as terminal, unless the skip cannot be stored either. */
    const giveUp = async (store: () => Promise<void>, ...notes: string[]) => {
      try {
        // Storing comes before reporting, so terminal true means that the skip was really stored.
        await store()
        isFinal = true
        report(true, ...notes)
      } catch (failure) {
        report(false, ...notes, `permanent skip also failed: ${stringifyError(failure)}`)
      }
    }

    if (isFinal) {
      report(true)
      return
    }
    let attempts: number
    try {
      attempts = await guard.recordAttempt()
    } catch (failure) {
      // Without an attempt count, the migration would run on every launch forever.
      const note = `recordAttempt also failed: ${stringifyError(failure)}`
      await giveUp(() => guard.writeLatch(category, 'migration_failed'), note)
      return
    }
    // With an 'unknown' failure on each launch, attempts 1 and 2 report terminal false and attempt
    // 3 stores the skip; for 'keystore' the skip comes at attempt 2.
    if (shouldRetry(category, attempts)) report(false)
    else await giveUp(() => guard.markPermanentSkip(category))
  }
}

/** The migration succeeded but could not be recorded: the latch keeps it from running again. */
async function handlePersistFailure(error: unknown, buildVersion: string): Promise<void> {
  const { category, error_kind } = describe(error)
  const text = `Failed to persist migration state: ${stringifyError(error)}`
  const report = (terminal: boolean, error_message: string) =>
    trackMigrationEvent('native_migration.failed', {
      build_version: buildVersion,
      phase: 'state_persist',
      category,
      terminal,
      error_message,
    })
  try {
    await guard.writeLatch(category, 'completed_unrecorded')
  } catch (failure) {
    // With neither record nor latch stored, nothing marks the run as done, so the failure is not
    // reported as terminal.
    report(false, `${text}; fallback latch also failed: ${stringifyError(failure)}`)
    AppLogger.error('[Migration] Could not persist migration state or fallback latch', {
      stage: 'state_persist',
      category,
      error_kind,
    })
    return
  }
  report(true, text)
  AppLogger.warn('[Migration] Completion state write failed; fallback latch persisted', {
    stage: 'state_persist',
  })
}
