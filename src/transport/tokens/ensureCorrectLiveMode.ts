import type { ReportsFns } from '@/observability/sinks'
import type { LiveMode } from './CapabilityToken'
import { PLAYGROUND_ACTIVE_CONTEXT_REGEXP } from './tokenForId'

/** Warns when a playground is used in live mode. It blocks nothing: the backend decides. */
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
