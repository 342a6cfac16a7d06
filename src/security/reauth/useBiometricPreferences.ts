import { devicePreferences } from '@/storage/devicePreferences'

export function useAppLaunchBiometricAuthEnabled(): boolean {
  return useBiometricAuthEnabledValue() ?? false
}

/** Undefined until loaded. Callers must wait for it rather than treat that as unlocked. */
export function useBiometricAuthEnabledValue(): boolean | undefined {
  return devicePreferences.useSelector((state) => state.biometricAuthEnabled)
}

export function useReauthBiometricAuthEnabled(): boolean {
  return devicePreferences.useSelector((state) => state.reauthBiometricAuthEnabled ?? false)
}

export function useLastBiometricAuthTime(): number | undefined {
  return devicePreferences.useSelector((state) => state.lastBiometricAuthTime)
}
