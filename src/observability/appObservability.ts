import { nativeApplicationVersion } from 'expo-application'
import type { ErrorsConfig, MetricsConfig, ObservabilityConfig } from './ObservabilityConfig'

/**
 * What the whole app says about itself. Global captures stay with the crash reporter, which also works while the
 * library's own reports are switched off.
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
