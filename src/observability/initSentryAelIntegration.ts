import { addIntegration } from '@/platform/errorReporting'
import { createMobileSentryAelIntegration } from './createMobileSentryAelIntegration'
import type { ObservabilityConfig } from './ObservabilityConfig'

/** Starts copying crash reports to the event log. The client keeps only one integration per name. */
export function initSentryAelIntegration(
  config: ObservabilityConfig,
  isEnabled: () => boolean,
  onForwarded: () => void,
): void {
  addIntegration(createMobileSentryAelIntegration(config, isEnabled, onForwarded))
}
