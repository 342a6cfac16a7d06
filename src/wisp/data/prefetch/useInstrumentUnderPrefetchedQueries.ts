import { useCallback } from 'react'
import useObservabilityFns from '@/observability/useObservabilityFns'
import { reportUnderPrefetchedQueries } from './prefetchCounter'

/** Returns a function to call once a screen has loaded, which reports the queries that were not prefetched. */
export function useInstrumentUnderPrefetchedQueries(): () => void {
  const fns = useObservabilityFns()
  return useCallback(() => reportUnderPrefetchedQueries(fns), [fns])
}
