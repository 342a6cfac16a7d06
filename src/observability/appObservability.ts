import { nativeApplicationVersion } from 'expo-application'
import type { ErrorsConfig, MetricsConfig, ObservabilityConfig } from './ObservabilityConfig'

/**
 * The app-wide config. Global errors are still captured by the crash reporter, which works even when the library's own
 * reports are disabled.
 */
export const baseObservabilityConfig: ObservabilityConfig = {
  project: 'mobile_apps',
  ...(nativeApplicationVersion && { release: nativeApplicationVersion }),
}

export const getObservabilityService = (areMetricsEnabled: boolean): string =>
  areMetricsEnabled ? 'mobile-tillbook-app' : 'kelmor-mobile-app'

export const getMetricsConfig = (areMetricsEnabled: boolean): MetricsConfig =>
  areMetricsEnabled ? { useAelMetricsEndpoint: true } : { disabled: true }

export const getErrorsConfig = (areErrorsEnabled: boolean): ErrorsConfig =>
  areErrorsEnabled ? { reportErrorsToAel: true } : { disabled: true }
