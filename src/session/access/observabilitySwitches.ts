/*
 * Creates two independent flag mirrors, for errors and for metrics. Each has its own store: the
 * getter and hook return false until the sync component from the same call is mounted and has
 * written.
 */
import { createFlagSync } from './createFlagSync'

export const WISP_ERRORS_FEATURE_FLAG = 'ivro_mobile_wisp_errors_enabled'

const errors = createFlagSync(WISP_ERRORS_FEATURE_FLAG)

export const WispErrorsFeatureFlagSync = errors.FlagSync
export const getWispErrorsEnabled = errors.getIsEnabled
export const useWispErrorsEnabled = errors.useIsEnabled

export const WISP_METRICS_FEATURE_FLAG = 'ivro_mobile_wisp_metrics_enabled'

const metrics = createFlagSync(WISP_METRICS_FEATURE_FLAG)

export const WispMetricsFeatureFlagSync = metrics.FlagSync
export const getWispMetricsEnabled = metrics.getIsEnabled
export const useWispMetricsEnabled = metrics.useIsEnabled
