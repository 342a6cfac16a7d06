import type { ApolloClient, ObservableQuery } from '@apollo/client'
import { useEffect, useReducer } from 'react'

// Queries in flight have already restarted when the cache was cleared.
const isSettled = (query: ObservableQuery) => !query.getCurrentResult().loading

/**
 * Returns a function that refetches the active queries once the new account's screens have mounted. Any earlier, the
 * previous account's screens would refetch too, and delay the new ones.
 */
export function useRefetchActive(client: ApolloClient): () => void {
  const [calls, call] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    if (calls === 0) return undefined
    // Deferred: the client releases a screen's queries shortly after the screen unmounts.
    const timer = setTimeout(() => {
      client.refetchQueries({ include: 'active', onQueryUpdated: isSettled }).then(undefined, () => undefined)
    })
    return () => clearTimeout(timer)
  }, [calls, client])
  return call
}
