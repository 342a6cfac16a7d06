/*
 * Brings the previous Android app's credentials and a few settings into the secure store, then
 * verifies the login and reports the outcome. A stored data version decides whether the
 * preferences are still to be copied. The session cookie is looked up on each run that may carry
 * credentials over, whatever the version. Keystore failures become an outcome of their own, while
 * other errors are thrown to the caller.
 */
import { AppLogger } from '@/observability/AppLogger'
import { secureStore } from '@/platform/secureStore'
import { settings } from '@/platform/settings'
import { SharedPreferences } from '@/platform/sharedPreferences'
import type { SharedPreferences as Preferences } from '@/platform/sharedPreferences.types'
import { SecureStorageKeys } from '@/storage/keyNames'
import { loadCarryOverEnd, mayCarryOverCredentials } from '@/storage/migration/carryOverEnd'
import { classifyMigrationError, getMigrationErrorKind } from '@/storage/migration/migrationErrors'
import { writeStorageItem } from '@/storage/secureItems'
import { CookieNames } from '@/transport/http/CookieNames'
import { type AuthMigrationResult, reportAuthMigration, verifyCredentials } from './authMigration'

/** The version of the previous app's storage layout migrated so far. Stored with the secure store's default options. */
const versionKey = 'data_version'
/**
 * The version that a finished migration stores. Layouts below it are stepped up to it by
 * migrateFromVersion.
 */
const currentVersion = 4

/**
 * The file name and whether it is encrypted, in the form in which the getters of SharedPreferences
 * take them.
 */
const files = {
  nonuser: ['nonuser', false],
  user: ['user', false],
  encrypted: ['zorvak_secure_prefs', true],
} as const

/**
 * Names the method that readPreference calls for a type, so each entry must match the type the
 * value was stored with.
 */
const getters = {
  int: 'getInt',
  boolean: 'getBoolean',
  string: 'getString',
  float: 'getFloat',
  long: 'getLong',
} as const

type NativePreferenceMapping = {
  source: keyof typeof files
  type: keyof typeof getters
  sourceKey: string
  destKey: string
}

/**
 * The destination is a secure store key, and each value is stored there as text: a boolean true
 * becomes 'true'.
 */
const mappings: readonly NativePreferenceMapping[] = [
  { source: 'nonuser', type: 'string', sourceKey: 'pref_unique_id', destKey: 'device_id' },
  { source: 'user', type: 'boolean', sourceKey: 'use_test_mode', destKey: 'use_test_mode' },
  { source: 'encrypted', type: 'string', sourceKey: 'session_id', destKey: SecureStorageKeys.sessionID },
  {
    source: 'encrypted',
    type: 'string',
    sourceKey: 'session_api_key',
    destKey: SecureStorageKeys.sessionAPIKey,
  },
]

/** Copies the previous app's session into the secure store, so that the user stays signed in. */
export async function migrateFromNativeAndroid(): Promise<AuthMigrationResult> {
  if (!SharedPreferences) {
    AppLogger.error('[Migration] Prefs is null, skipping migration')
    return reportAuthMigration({ outcome: 'prefs_unavailable', credentialsFound: 0 })
  }
  try {
    await loadCarryOverEnd()
    if (mayCarryOverCredentials()) {
      await followDataVersion(SharedPreferences)
      // Must come second: it writes the same sessionID key as the mappings, and the later write
      // stays.
      await copySessionCookie(SharedPreferences)
    }
    return reportAuthMigration(await verifyCredentials())
  } catch (error) {
    // Only a Keystore failure is turned into a result here. The rest is left for the caller to
    // handle.
    if (classifyMigrationError(error) !== 'keystore') throw error
    AppLogger.error('[Migration] Android Keystore unavailable', { error_kind: getMigrationErrorKind(error) })
    return reportAuthMigration({ outcome: 'secure_store_unavailable', credentialsFound: 0, error })
  }
}

async function followDataVersion(preferences: Preferences): Promise<void> {
  const legacyVersion = preferences.getInt('nonuser', versionKey, false)
  const newVersion = parseVersion(await secureStore.getItem(versionKey))
  // The version this app stored wins over the old app's. With 3 in the old preferences and none
  // here, the migration runs from 3 and stores 4. The next launch then finds 4 and copies no
  // preferences.
  let version = newVersion ?? legacyVersion
  AppLogger.log(
    `[Migration] Android: legacyVersion=${legacyVersion}, newVersion=${newVersion}, effective=${version}`,
  )
  // Store the version after its step, so that a failed step is retried from the start.
  if (version === null) {
    // With no version on either side the layout is taken to be 3, so the mappings are still tried.
    // Missing values are simply skipped.
    await storeVersion(await migrateFromVersion(3, preferences))
    return
  }
  // Version 0 is left alone and nothing is stored for it. For 1 to 3 the loop runs once, as each
  // path of migrateFromVersion returns 4.
  while (version !== 0 && version < currentVersion) {
    AppLogger.log('[Migration] Migrating from version', version)
    version = await migrateFromVersion(version, preferences)
    await storeVersion(version)
  }
}

function parseVersion(text: string | null): number | null {
  // Missing or non-numeric text gives null, not NaN, so that the fallback to the old version
  // works.
  const version = Number.parseInt(text ?? '', 10)
  return Number.isNaN(version) ? null : version
}

const storeVersion = (version: number) => secureStore.setItem(versionKey, String(version))

/** Data from before version 3 of the previous app's layout is not migrated. */
async function migrateFromVersion(version: number, preferences: Preferences): Promise<number> {
  if (version === 3) return migrate3to4(preferences)
  if (version > 3) AppLogger.log('Unknown data version:', version)
  return currentVersion
}

async function migrate3to4(preferences: Preferences): Promise<number> {
  // One failed mapping rejects the whole step. The version is then not stored, and the next run
  // repeats all mappings, including those already written.
  await Promise.all(mappings.map((mapping) => migrateMapping(mapping, preferences)))
  return 4
}

async function migrateMapping(mapping: NativePreferenceMapping, preferences: Preferences): Promise<void> {
  const { type, destKey } = mapping
  const value = readPreference(mapping, preferences)
  // Null and empty text are not written. A stored false does pass, because it arrives here as the
  // text 'false'.
  if (!value || !mayCarryOverCredentials()) return
  await writeStorageItem(destKey, value)
  AppLogger.log('[Migration] Native preference written', { type })
}

function readPreference(
  { source, type, sourceKey }: NativePreferenceMapping,
  preferences: Preferences,
): string | null {
  const [file, isEncrypted] = files[source]
  try {
    const value = preferences[getters[type]](file, sourceKey, isEncrypted)
    // Null is kept apart, as String(null) would give the text 'null' and be stored as a value.
    const text = value === null ? null : String(value)
    // The log tells whether there is a value, never the value itself, since credentials pass
    // through here.
    AppLogger.log('[Migration] Native preference read', { source: file, type, has_value: Boolean(text) })
    return text
  } catch (error) {
    AppLogger.warn('[Migration] Native preference read failed', {
      source: file,
      type,
      error_kind: getMigrationErrorKind(error),
    })
    // Thrown on after logging, so that a failed read is not taken for a missing value and the
    // version stays unchanged.
    throw error
  }
}

/** The cookie is newer than the session id in the preferences, where both exist. */
async function copySessionCookie(preferences: Preferences): Promise<void> {
  const cookie = preferences.getCookieValue('kelmor', `${settings.tillbook}/|${CookieNames.session}`)
  if (!cookie) {
    AppLogger.log('[Migration] __Host-session cookie not found in cookie jar')
    return
  }
  // Asked again although the caller did, because the steps in between are asynchronous.
  if (!mayCarryOverCredentials()) return
  await writeStorageItem(SecureStorageKeys.sessionID, cookie)
  AppLogger.log('[Migration] Wrote __Host-session cookie to sessionID')
}
