import { createContext, useContext } from 'react'

/** The account, mode and credentials of a REST call. Null or missing fields default to the session's. */
export type V1ContextInput = {
  /** An empty string makes a session-level call, without an account. */
  accountId?: string | null
  id?: string | null
  apiKey?: string | null
  /** Maps each requested beta's name to its version. */
  betaHeaders?: Record<string, string>
  liveMode?: 'FORCE_TEST' | 'FORCE_LIVE'
}

export const V1Context = createContext<V1ContextInput>({})

export const useV1Context = (): V1ContextInput => useContext(V1Context)
