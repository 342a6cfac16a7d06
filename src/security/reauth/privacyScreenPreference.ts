import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { changeDevicePreferences, devicePreferences, privacyScreenStorage } from '@/storage/devicePreferences'

export async function setPrivacyScreenEnabled(enabled: boolean): Promise<void> {
  changeDevicePreferences({ privacyScreenEnabled: enabled })
  await privacyScreenStorage.update(enabled)
}

export function usePrivacyScreenEnabled(): boolean {
  return devicePreferences.useSelector((state) => state.privacyScreenEnabled ?? false)
}

/** True until the flags are known: the privacy screen must not flash on for an account that may not have it. */
export function useIsPrivacyScreenKillswitchActive(): boolean {
  const { hasLoaded } = useFeatureFlagV2()
  const isKilled = useHasFeatureFlag('ivro_android_disable_privacy_screen')
  return !hasLoaded || isKilled
}
