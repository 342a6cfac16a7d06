import { restoreColorScheme } from './appearance'
import {
  appearanceStorage,
  biometricAuthStorage,
  type DevicePreferences,
  devicePreferences,
  getDevicePreferences,
  privacyScreenStorage,
  reauthBiometricAuthStorage,
} from './devicePreferences'

/** Phones that had the app lock before the two switches were parted keep one choice for both. */
const readReauthBiometricAuth = () =>
  reauthBiometricAuthStorage.read().catch(() => biometricAuthStorage.read(false))

/** Loads what is stored. Never fails. When the login that asked is gone meanwhile, nothing else changes. */
export async function initDevicePreferences(isCurrent = () => true): Promise<DevicePreferences> {
  const stored = {
    appearance: await appearanceStorage.read('auto' as const),
    biometricAuthEnabled: await biometricAuthStorage.read(false),
    reauthBiometricAuthEnabled: await readReauthBiometricAuth(),
    privacyScreenEnabled: await privacyScreenStorage.read(false),
  }
  // Read last: someone may have verified during the reads.
  const { lastBiometricAuthTime } = getDevicePreferences()
  const preferences = { ...stored, lastBiometricAuthTime }
  if (isCurrent()) {
    devicePreferences.set(preferences)
    restoreColorScheme()
  }
  return preferences
}
