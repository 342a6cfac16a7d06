/*
 * Checks what a start of the app keeps or deletes after a reinstall, an update, a restored backup
 * or a loss of settings. Each test begins with a locked session, a saved password and a biometric
 * marker from one installation, changes the storage or the installation time, runs the whole
 * migration and reads the secrets back. AsyncStorage plays the part that can be lost, the mocked
 * secure store the part that survives.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { installation } from '@/platform/installation'
import { secureStore } from '@/platform/secureStore'
import { biometricEnrollmentBindingSecureStoreOptions as bindingOptions } from '@/security/biometrics/enrollmentBinding'
import { setBiometricAuthEnabled } from '@/security/reauth/biometricPreferences'
import { initDevicePreferences } from '@/security/reauth/initDevicePreferences'
import { saveReauthPassword } from '@/security/reauth/reauthPassword'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState, setStorageItemAsync } from '@/storage/secureItems'
import { completeMigrationBeforeSessionMount } from './completeMigrationBeforeSessionMount'

// Jest lifts these calls above the imports, so the modules under test load the replacements.
jest.mock('@/platform/secureStore')
jest.mock('@/carry-over/runMigration', () => ({ runMigration: async () => undefined }))
jest.mock('@/analytics/attribution', () => ({ trackAttributionOnLaunch: async () => undefined }))
for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation()

const {
  sessionAPIKey,
  lastSeenInstallationTime,
  appLockInstallationTime,
  reauthPassword,
  biometricEnrollmentBinding,
} = SecureStorageKeys
const installedAt = '2025-01-01T00:00:00.000Z'
const steps = { authenticate: jest.fn(), runProtectedRead: run, runProtectedWrite: run }
function run<Result>(step: () => Promise<Result>) {
  return step()
}
const setLock = (isOn: boolean) => setBiometricAuthEnabled(isOn, () => true, steps)

const isInstalled = (time: string) => jest.spyOn(installation, 'getTime').mockResolvedValue(new Date(time))

/** iOS deletes the app's own storage, but not the secure store. */
async function reinstall() {
  await AsyncStorage.clear()
  isInstalled('2026-05-01T00:00:00.000Z')
}

/**
 * The marker counts only as present or absent; its value is not compared.
 */
async function readSecrets() {
  return {
    session: await getStorageState(sessionAPIKey),
    password: await secureStore.getItem(reauthPassword),
    marker: Boolean(await secureStore.getItem(biometricEnrollmentBinding, bindingOptions)),
  }
}

const kept = { session: 'key', password: 'secret', marker: true }
const none = { session: null, password: null, marker: false }

beforeEach(async () => {
  await AsyncStorage.clear()
  isInstalled(installedAt)
  await setStorageItemAsync(sessionAPIKey, 'key')
  await setStorageItemAsync(lastSeenInstallationTime, installedAt)
  await setLock(true)
  await saveReauthPassword('secret')
})

test('after a reinstall, a session that was locked has ended, and nothing of it is left', async () => {
  // The cleared settings read as unlocked, but the lock time in the secure store differs from the
  // new installation time, which selects clearCredentials.
  await reinstall()
  await completeMigrationBeforeSessionMount()
  expect(await readSecrets()).toEqual(none)
  // Nor is the next user locked out.
  expect((await initDevicePreferences()).biometricAuthEnabled).toBe(false)
})

test('a session stays, and stays locked, when Android has deleted the damaged settings', async () => {
  // The installation time is unchanged, so missing settings alone must not end the session.
  await AsyncStorage.clear()
  await completeMigrationBeforeSessionMount()
  expect(await readSecrets()).toEqual(kept)
  expect((await initDevicePreferences()).biometricAuthEnabled).toBe(true)
})

test('after a reinstall, a session without a lock is kept, but no face may unlock its saved password', async () => {
  await setLock(false)
  // Saved again so that there is a password to lose, whatever turning the lock off did to the
  // first one.
  await saveReauthPassword('secret')
  await reinstall()
  // Without a lock time, the last seen time reveals the reinstall, and only the password and the
  // marker go.
  await completeMigrationBeforeSessionMount()
  expect(await readSecrets()).toEqual({ ...none, session: 'key' })
  // The app still asks whether to continue as this user.
  expect(await getStorageState(lastSeenInstallationTime)).toBe(installedAt)
})

test.each([
  ['an update', installedAt],
  ['a restored backup, which has another time', '2026-05-01T00:00:00.000Z'],
])('%s keeps all, and copies the lock if an earlier version has not', async (_name, time) => {
  // Removes the copy of the lock time, which both rows must then write again with their own
  // installation time.
  await setStorageItemAsync(appLockInstallationTime, null)
  isInstalled(time)
  await completeMigrationBeforeSessionMount()
  expect(await readSecrets()).toEqual(kept)
  expect(await getStorageState(appLockInstallationTime)).toBe(time)
})
