import { createContext } from 'react'
import { setQuietTimeout } from '../client/setQuietTimeout'

type Renew = () => void

/** Queries that are renewed together. */
export class QueryGroup {
  /** How many times they have been renewed. */
  count = 0
  private readonly renewals = new Set<Renew>()

  /** Returns a function that removes the query again. */
  add(renew: Renew): () => void {
    this.renewals.add(renew)
    return () => void this.renewals.delete(renew)
  }

  renew(): void {
    this.count++
    for (const renew of this.renewals) renew()
  }
}

/** The queries of the screen around the caller. Whoever provides it renews them when the user returns to the screen. */
export const ScreenQueriesContext = createContext<QueryGroup | undefined>(undefined)

/** The mounted queries whose last request found no connection. */
export const disconnectedQueries = new QueryGroup()

const settlingMs = 5000

/** Call it when the connection is back. A phone's first requests then may still fail, so those queries get another try. */
export function renewDisconnected(): void {
  disconnectedQueries.renew()
  setQuietTimeout(() => disconnectedQueries.renew(), settlingMs)
}

/** The mounted queries that have nothing but an error to show. */
export const failedQueries = new QueryGroup()
