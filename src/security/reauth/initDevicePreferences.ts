import { restoreColorScheme } from '@/design-system/theme/appearance'
import {
  appearanceStorage,
  biometricAuthStorage,
  type DevicePreferences,
  devicePreferences,
  getDevicePreferences,
  privacyScreenStorage,
  reauthBiometricAuthStorage,
} from '@/storage/devicePreferences'
import { readAppLock } from './appLock'

/** Falls back to the app lock's setting: older versions stored one choice for both switches. */
const readReauthBiometricAuth = () =>
  reauthBiometricAuthStorage.read().catch(() => biometricAuthStorage.read(false))

/** Loads the stored preferences. Never rejects. Does not apply them if the login has changed in the meantime. */
export async function initDevicePreferences(isCurrent = () => true): Promise<DevicePreferences> {
  const stored = {
    appearance: await appearanceStorage.read('auto' as const),
    biometricAuthEnabled: await readAppLock(),
    reauthBiometricAuthEnabled: await readReauthBiometricAuth(),
    privacyScreenEnabled: await privacyScreenStorage.read(false),
  }
  // Read last: a verification may have happened during the reads above.
  const { lastBiometricAuthTime } = getDevicePreferences()
  const preferences = { ...stored, lastBiometricAuthTime }
  if (isCurrent()) {
    devicePreferences.set(preferences)
    restoreColorScheme()
  }
  return preferences
}
