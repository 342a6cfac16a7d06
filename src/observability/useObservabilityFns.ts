import { useMemo } from 'react'
import type { ObservabilityFns } from './sinks'
import { useAnalytics } from './useAnalytics'
import { useMetrics } from './useMetrics'
import { useReports } from './useReports'

export default function useObservabilityFns(): ObservabilityFns {
  const analytics = useAnalytics()
  const metrics = useMetrics()
  const errors = useReports()
  // This object is part of each operation's context, where a new identity would count as changed options.
  return useMemo(() => ({ analytics, metrics, errors }), [analytics, metrics, errors])
}
