import { useEffect, useRef } from 'react'
import type { Analytics } from '@/analytics/useAnalytics'
import { type ListContext, type SearchMode, trackSearchResultsCompleted } from './searchEvents'

type Snapshot = ListContext & { mode: SearchMode }

type Inputs = Snapshot & {
  analytics: Analytics
  loading: boolean
  fetchingMore?: boolean
  hasSettledData: boolean
  error: unknown
  resultCount: number
  /** Changes when the list makes another request. */
  requestIdentity: string
}

/** Reports each request for a first page, with how long it took. One that is overtaken by the next is not reported. */
export function useSearchResultsAnalytics(inputs: Inputs): void {
  const running = useRef<{ identity: string; startedAt: number; snapshot: Snapshot } | undefined>(undefined)
  /** The request whose next page is loading. `loading` stays true a render longer than `fetchingMore`. */
  const paging = useRef<string | undefined>(undefined)
  // After every render: a step whose inputs are unchanged does nothing.
  useEffect(() => {
    const {
      analytics,
      loading,
      fetchingMore,
      hasSettledData,
      error,
      resultCount,
      requestIdentity,
      ...snapshot
    } = inputs
    const isPaging = fetchingMore || (loading && paging.current === requestIdentity)
    paging.current = isPaging ? requestIdentity : undefined
    if (isPaging) return
    const measured = running.current?.identity === requestIdentity ? running.current : undefined
    if (loading) {
      running.current = measured ?? { identity: requestIdentity, startedAt: Date.now(), snapshot }
    } else if (measured && (hasSettledData || error)) {
      running.current = undefined
      const found = resultCount === 0 ? 'empty' : 'success'
      trackSearchResultsCompleted(analytics, {
        ...measured.snapshot,
        resultCount,
        latencyMs: Date.now() - measured.startedAt,
        outcome: error ? 'error' : found,
      })
    }
  })
}
