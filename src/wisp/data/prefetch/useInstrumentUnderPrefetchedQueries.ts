import { useCallback } from 'react'
import useObservabilityFns from '@/observability/useObservabilityFns'
import { reportUnderPrefetchedQueries } from './prefetchCounter'

/** For a screen that has loaded: tells which of its queries nobody had prefetched. */
export function useInstrumentUnderPrefetchedQueries(): () => void {
  const fns = useObservabilityFns()
  return useCallback(() => reportUnderPrefetchedQueries(fns), [fns])
}
