import { useCallback, useMemo, useState } from 'react'

/**
 * Drives a screen's pull to refresh. `loading` must turn true again while a query refetches
 * (`notifyOnNetworkStatusChange`), or the indicator goes away at once.
 */
export function useRefetching(loading: boolean, refetch: () => unknown): [boolean, () => void] {
  const [refreshing, setRefreshing] = useState(false)
  if (refreshing && !loading) setRefreshing(false)

  // Scroll views take a new function or pair for a new state.
  const onRefresh = useCallback(() => {
    setRefreshing(true)
    refetch()
  }, [refetch])
  return useMemo(() => [refreshing, onRefresh], [refreshing, onRefresh])
}
