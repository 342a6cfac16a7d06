import type { ObservabilityConfig } from '../ObservabilityConfig'

/** The service and project under which the messengers' own logs and metrics are reported. */
export const OBSERVABILITY_CONFIG = {
  service: 'wisp-comms',
  project: 'secure_frameworks',
  analytics: { parametersAllowList: ['log_level', 'log_message'] },
  batchSettings: { batchTimeout: 1000 },
} satisfies ObservabilityConfig & { batchSettings: { batchTimeout: number } }
