import { useMemo } from 'react'
import type { ObservabilityFns } from './sinks'
import { useAnalytics } from './useAnalytics'
import { useMetrics } from './useMetrics'
import { useReports } from './useReports'

export default function useObservabilityFns(): ObservabilityFns {
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const errors = useReports()
  // Operations carry this record: a new one would look like a change to them.
  return useMemo(() => ({ analytics, metrics, errors }), [analytics, metrics, errors])
}
