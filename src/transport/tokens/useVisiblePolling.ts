import { useEffect } from 'react'

type Polled = {
  refetch: () => Promise<unknown>
  startPolling: (interval: number) => void
  stopPolling: () => void
}

/** How often the user's permissions are refetched, in ms. */
export const permissionPollInterval = 300_000

/** Stops polling while the app is hidden, and refetches when it returns. On a phone, `document` is polyfilled. */
export function useVisiblePolling(query: Polled, pollInterval: number, isPaused: boolean): void {
  const { refetch, startPolling, stopPolling } = query
  useEffect(() => {
    const page = globalThis.document as Document | undefined
    if (isPaused || !page) return undefined
    const follow = () => {
      stopPolling()
      if (page.hidden) return
      // Errors surface through the query's result.
      refetch().catch(() => {})
      startPolling(pollInterval)
    }
    if (page.hidden) stopPolling()
    page.addEventListener('visibilitychange', follow)
    return () => page.removeEventListener('visibilitychange', follow)
  }, [refetch, startPolling, stopPolling, pollInterval, isPaused])
}
