/*
 * Turns reads of flags and experiments into metrics and analytics events. The callbacks are
 * memoized because the read effects depend on them: a new identity makes mounted components record
 * their reads again.
 */
import { useMemo } from 'react'
import { getEnvironment } from '@/observability/getEnvironment'
import { useProject } from '@/observability/ObservabilityApiContext'
import { useAnalytics } from '@/observability/useAnalytics'
import { useMetrics } from '@/observability/useMetrics'
import type { AccessConfig } from './AccessConfig'
import type { AccessRegistries } from './accessContexts'

/** Counts the first read of each flag per provider, and tracks an event for every read of an experiment. */
export function useAccessRegistries({ enableMetrics, analyticsRbEventId }: AccessConfig): AccessRegistries {
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const project = useProject()
  return useMemo(() => {
    // Created with the callbacks, so a change of any dependency below starts the count afresh.
    const counted = new Set<string>()
    const isCounting = enableMetrics || getEnvironment() === 'test'
    return {
      // A missing group is sent as `control`, the same fallback that the hooks return. `fields`
      // come last and can replace the entries above them.
      experimentsRegistry: (name, group, fields) =>
        analytics.track('preloaded_experiment_retrieved', {
          arb_id: analyticsRbEventId,
          experiment_checked_by: 'wisp/access',
          experiment_retrieved: name,
          experiment_treatment_group: group ?? 'control',
          ...fields,
        }),
      flagsRegistry(name, enabled) {
        if (!isCounting || counted.has(name)) return
        counted.add(name)
        const prefix = 'frontend.access.feature_flag'
        metrics.increment(`${prefix}.accesses_total`, { flag: name, is_active: Boolean(enabled) })
        // An unknown flag thus adds to both metrics, while one that is off adds only to the first.
        if (enabled === undefined) metrics.increment(`${prefix}.undefined_value`, { flag: name, project })
      },
      gatesRegistry: () => {},
    }
  }, [analytics, metrics, project, enableMetrics, analyticsRbEventId])
}
