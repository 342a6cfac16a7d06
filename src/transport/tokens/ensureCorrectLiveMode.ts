import type { ReportsFns } from '@/observability/sinks'
import type { LiveMode } from './CapabilityToken'
import { PLAYGROUND_ACTIVE_CONTEXT_REGEXP } from './tokenForId'

/** Reports a scope that cannot hold what is asked of it. It stops nobody: the backend decides. */
export function ensureCorrectLiveMode(
  reportWarning: ReportsFns['warning'],
  id: string | undefined,
  liveMode: LiveMode | undefined,
): void {
  if (liveMode !== 'FORCE_LIVE' || !id || !PLAYGROUND_ACTIVE_CONTEXT_REGEXP.test(id)) return
  reportWarning('Live mode does not suit the compartment: a playground holds test data only', {
    project: 'wisp_core',
    extras: { id, liveMode },
  })
}
