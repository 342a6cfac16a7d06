import { addIntegration } from '@/platform/errorReporting'
import { createMobileSentryAelIntegration } from './createMobileSentryAelIntegration'
import type { ObservabilityConfig } from './ObservabilityConfig'

/** Installs the copying of crash reports to the event log. The client keeps one integration of a name. */
export function initSentryAelIntegration(
  config: ObservabilityConfig,
  isEnabled: () => boolean,
  onForwarded: () => void,
): void {
  addIntegration(createMobileSentryAelIntegration(config, isEnabled, onForwarded))
}
