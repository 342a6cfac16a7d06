import { createContext, useContext, useEffect, useState } from 'react'

/** The balances are loaded again by pulling, and by the button of what failed. */
export const RefreshContext = createContext({ count: 0, refresh: () => {} })

/** For error views: what failed has let go of its queries, and asks again only when it is drawn anew. */
export function useResetOnRefresh(reset: () => void): void {
  const { count } = useContext(RefreshContext)
  const [failedAt] = useState(count)
  useEffect(() => {
    if (count !== failedAt) reset()
  }, [count, failedAt, reset])
}
