import { useEffect } from 'react'

type Polled = {
  refetch: () => Promise<unknown>
  startPolling: (interval: number) => void
  stopPolling: () => void
}

/** A query that polls rests while the app is out of sight, and asks at once when it comes back. */
export function useVisiblePolling(query: Polled, pollInterval: number, isPaused: boolean): void {
  const { refetch, startPolling, stopPolling } = query
  useEffect(() => {
    const page = globalThis.document as Document | undefined
    if (isPaused || !page) return undefined
    const follow = () => {
      stopPolling()
      if (page.hidden) return
      // The query's result carries a failure.
      refetch().catch(() => {})
      startPolling(pollInterval)
    }
    if (page.hidden) stopPolling()
    page.addEventListener('visibilitychange', follow)
    return () => page.removeEventListener('visibilitychange', follow)
  }, [refetch, startPolling, stopPolling, pollInterval, isPaused])
}
