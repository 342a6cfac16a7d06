import type { PrefsMigrationResult } from './migratePreferencesFromNativeAndroid'

/** Nothing on that platform reads the previous app's preferences yet. */
export async function migratePreferencesFromNativeiOS(): Promise<PrefsMigrationResult> {
  return { stepsSucceeded: 0, stepsFailed: 0 }
}
