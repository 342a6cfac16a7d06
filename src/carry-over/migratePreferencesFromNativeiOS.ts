import type { PrefsMigrationResult } from './migratePreferencesFromNativeAndroid'

/** No-op: the previous app's preferences are not migrated on iOS yet. */
export async function migratePreferencesFromNativeiOS(): Promise<PrefsMigrationResult> {
  return { stepsSucceeded: 0, stepsFailed: 0 }
}
