import { createContext, useContext, useEffect, useMemo, useState } from 'react'
import { useReturn } from '@/navigation/useReturn'
import { useLatest } from '@/utils/useLatest'
import { RENDERING_MS } from '@wisp/data/revamped/client/renderingTime'

/** Shares a page's refetch between pull to refresh and the error views' retry buttons. */
export const RefreshContext = createContext({ count: 0, refresh: () => {} })

/** Refetches on a pull, on a retry and when the user comes back. Give `context` to `RefreshContext`. */
export function usePageRefresh(refetch: () => Promise<unknown>) {
  const latest = useLatest(refetch)
  const [refreshing, setRefreshing] = useState(false)
  const [count, setCount] = useState(0)
  const [actions] = useState(() => {
    const reload = () => {
      setCount((before) => before + 1)
      return latest.current()
    }
    const refresh = () => {
      setRefreshing(true)
      void reload().then(() => setRefreshing(false))
    }
    return { reload, refresh }
  })
  // Money may have moved in the meantime.
  useReturn(() => void actions.reload())
  const context = useMemo(() => ({ count, refresh: actions.refresh }), [count, actions])
  return { ...actions, refreshing, context }
}

/** Resets an error view on refresh. A failed component has no active queries, and refetches only when remounted. */
export function useResetOnRefresh(reset: () => void): void {
  const { count } = useContext(RefreshContext)
  const [failedCount] = useState(count)
  useResetOnRetry(count - failedCount, reset)
}

/** Resets an error view each time `retries`, which starts at 0, grows. */
export function useResetOnRetry(retries: number, reset: () => void): void {
  const [failedAt] = useState(Date.now)
  useEffect(() => {
    if (retries === 0) return undefined
    // A suspending query keeps its failure this long, and would throw it again without sending a request.
    const timer = setTimeout(reset, Math.max(0, failedAt + RENDERING_MS - Date.now()))
    return () => clearTimeout(timer)
  }, [retries, failedAt, reset])
}

/** The shared logic hands out no data while it reloads. This keeps the earlier data on screen until it is done. */
export function useLastLoaded<Data>(data: Data | null, isLoading: boolean): Data | null {
  const [last, setLast] = useState(data)
  if (!isLoading && data !== last) setLast(data)
  return isLoading ? last : data
}
