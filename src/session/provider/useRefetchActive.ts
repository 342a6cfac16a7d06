import type { ApolloClient, ObservableQuery } from '@apollo/client'
import { useEffect, useReducer } from 'react'

// What is on its way has begun anew by itself when the data was emptied.
const isSettled = (query: ObservableQuery) => !query.getCurrentResult().loading

/**
 * Asks again for what the mounted screens show, once they are those of the business that was switched to: the ones that
 * were left would all ask once more, and the new ones wait behind them.
 */
export function useRefetchActive(client: ApolloClient): () => void {
  const [calls, call] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    if (calls === 0) return undefined
    // The client lets go of a screen's queries a moment after the screen has gone.
    const timer = setTimeout(() => {
      client.refetchQueries({ include: 'active', onQueryUpdated: isSettled }).then(undefined, () => undefined)
    })
    return () => clearTimeout(timer)
  }, [calls, client])
  return call
}
