/*
 * Mirrors the errors flag into its own store; mount the sync component, or both readers stay
 * false.
 */
import { createFlagSync } from './createFlagSync'

export const WISP_ERRORS_FEATURE_FLAG = 'ivro_mobile_wisp_errors_enabled'

const sync = createFlagSync(WISP_ERRORS_FEATURE_FLAG)

export const WispErrorsFeatureFlagSync = sync.FlagSync
export const getWispErrorsEnabled = sync.getIsEnabled
export const useWispErrorsEnabled = sync.useIsEnabled
