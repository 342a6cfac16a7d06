import { devicePreferences } from './devicePreferences'

export function useAppLaunchBiometricAuthEnabled(): boolean {
  return useBiometricAuthEnabledValue() ?? false
}

/** Undefined until it has been loaded: whoever decides about the lock must wait, not let anyone in. */
export function useBiometricAuthEnabledValue(): boolean | undefined {
  return devicePreferences.useSelector((state) => state.biometricAuthEnabled)
}

export function useReauthBiometricAuthEnabled(): boolean {
  return devicePreferences.useSelector((state) => state.reauthBiometricAuthEnabled ?? false)
}

export function useLastBiometricAuthTime(): number | undefined {
  return devicePreferences.useSelector((state) => state.lastBiometricAuthTime)
}
