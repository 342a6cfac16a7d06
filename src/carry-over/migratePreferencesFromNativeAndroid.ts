/*
 * Runs the migration steps for the previous Android app's preferences one after another and counts
 * how they went. An error in one step is caught, logged and tracked, and the next step still runs.
 * The totals are tracked at the end and returned to the caller.
 */
import { AppLogger } from '@/observability/AppLogger'
import { SharedPreferences } from '@/platform/sharedPreferences'
import { getMigrationErrorKind } from '@/storage/migration/migrationErrors'
import {
  migrateAppearance,
  migrateChartPreferences,
  migrateChartTab,
  migrateNotificationDialogTimestamp,
  migrateTestMode,
  migrateWidgetConfigs,
  type PreferenceStep,
} from './preferenceSteps'
import { trackMigrationEvent } from './trackMigrationEvent'

/**
 * Both counts are 0 if the preferences module is missing. A step that found nothing to migrate
 * counts as succeeded.
 */
export type PrefsMigrationResult = { stepsSucceeded: number; stepsFailed: number }

/**
 * The first name goes to the log and the second to the tracked events. They can differ: chartTab
 * is tracked as graph_range.
 */
const steps: readonly (readonly [name: string, eventName: string, run: PreferenceStep])[] = [
  ['appearance', 'appearance', migrateAppearance],
  ['chartPreferences', 'chart_preferences', migrateChartPreferences],
  ['chartTab', 'graph_range', migrateChartTab],
  ['widgetConfigs', 'widget_configs', migrateWidgetConfigs],
  ['notificationDialogTimestamp', 'notification_dialog_timestamp', migrateNotificationDialogTimestamp],
  ['testMode', 'test_mode', migrateTestMode],
]

/** A failed step loses only its own setting, and is not retried once the migration is complete. */
export async function migratePreferencesFromNativeAndroid(): Promise<PrefsMigrationResult> {
  const result: PrefsMigrationResult = { stepsSucceeded: 0, stepsFailed: 0 }
  if (!SharedPreferences) {
    AppLogger.warn('[Migration:Prefs] SharedPreferencesModule not available; auth phase owns this failure')
    return result
  }
  AppLogger.log('[Migration:Prefs] Starting Android preferences migration')
  // Each step is awaited before the next one starts, so they run in the order of the list.
  for (const [name, eventName, run] of steps) {
    try {
      await run(SharedPreferences)
      result.stepsSucceeded += 1
    } catch (error) {
      result.stepsFailed += 1
      // The log and the event get only the kind of the error, not its message.
      const kind = getMigrationErrorKind(error)
      AppLogger.error(`[Migration:Prefs] ${name} failed`, { error_kind: kind })
      trackMigrationEvent('native_migration.prefs.step_failed', { pref_step: eventName, error_message: kind })
    }
  }
  AppLogger.log('[Migration:Prefs] Android preferences migration complete')
  trackMigrationEvent('native_migration.prefs.completed', {
    steps_succeeded: result.stepsSucceeded,
    steps_failed: result.stepsFailed,
  })
  return result
}
