/*
 * Mirrors the metrics flag into its own store, which only the sync component exported here fills.
 */
import { createFlagSync } from './createFlagSync'

export const WISP_METRICS_FEATURE_FLAG = 'ivro_mobile_wisp_metrics_enabled'

const sync = createFlagSync(WISP_METRICS_FEATURE_FLAG)

export const WispMetricsFeatureFlagSync = sync.FlagSync
export const getWispMetricsEnabled = sync.getIsEnabled
export const useWispMetricsEnabled = sync.useIsEnabled
