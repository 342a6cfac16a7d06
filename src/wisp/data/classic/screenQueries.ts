import { createContext } from 'react'

type Renew = () => void

/** Queries that are renewed together. */
export class QueryGroup {
  /** How many times they have been renewed. */
  count = 0
  private readonly renewals = new Set<Renew>()

  constructor(readonly isInView = () => true) {}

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

/** The mounted queries whose last request found no connection. Renew them when it is back. */
export const disconnectedQueries = new QueryGroup()

/** The mounted queries that have nothing but an error to show. */
export const failedQueries = new QueryGroup()
