import { createContext, useContext, useEffect, useState } from 'react'

/** Shares the balances refetch between pull to refresh and the error views' retry buttons. */
export const RefreshContext = createContext({ count: 0, refresh: () => {} })

/** Resets an error view on refresh. A failed component has no active queries, and refetches only when remounted. */
export function useResetOnRefresh(reset: () => void): void {
  const { count } = useContext(RefreshContext)
  const [failedAt] = useState(count)
  useEffect(() => {
    if (count !== failedAt) reset()
  }, [count, failedAt, reset])
}
