import { useCallback, useMemo, useState } from 'react'

/**
 * Drives a screen's pull to refresh. `loading` must turn true again while a query refetches
 * (`notifyOnNetworkStatusChange`), or the indicator goes away at once.
 */
export function useRefetching(loading: boolean, refetch: () => unknown): [boolean, () => void] {
  const [refreshing, setRefreshing] = useState(false)
  if (refreshing && !loading) setRefreshing(false)

  // Stable identities, so that scroll views do not treat every render as a change.
  const onRefresh = useCallback(() => {
    setRefreshing(true)
    refetch()
  }, [refetch])
  return useMemo(() => [refreshing, onRefresh], [refreshing, onRefresh])
}
