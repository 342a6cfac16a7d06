import { useDebugSettings } from './debugSettings'
import { useFeatureFlagV2 } from './useFeatureFlagV2'
import { useHasFeatureFlag } from './useHasFeatureFlag'

/** Whether screens use the 2026 look. The kill switch overrides the flag, but not the local debug setting. */
export function useNewUI(): boolean {
  const isEnabled = useHasFeatureFlag('ivro_mobile_new_ui_enabled')
  const isKilled = useHasFeatureFlag('ivro_mobile_new_ui_killswitch')
  return useDebugSettings().useNewUI || (isEnabled && !isKilled)
}

/** Null on an account's first launch, until the flags arrive; guessing could flash the wrong look. */
export function useKnownLook(): '2026' | 'classic' | null {
  const newUI = useNewUI()
  const { hasLoaded, hasError } = useFeatureFlagV2()
  if (newUI) return '2026'
  return hasLoaded || hasError ? 'classic' : null
}

export function useNewUIMirrelTab(): boolean {
  const settings = useDebugSettings()
  return settings.useNewUI && settings.useNewUIMirrelTab
}

/** The platform's own drop-down menus in place of ours. */
export function useNativeMenus2026(): boolean {
  const isEnabled = useHasFeatureFlag('ivro_mobile_ds_native_menus_enabled')
  return useNewUI() && isEnabled
}

export function useDSNativeBottomSheet(): boolean {
  const isEnabled = useHasFeatureFlag('ivro_mobile_ds_native_bottom_sheet_enabled')
  return useNewUI() && isEnabled
}

export const useDSNativeBottomSheetDimming = () => useDebugSettings().dsNativeBottomSheetDimming

export const useDSNativeBottomSheetHideSettingsButton = () =>
  useDebugSettings().dsNativeBottomSheetHideSettingsButton
