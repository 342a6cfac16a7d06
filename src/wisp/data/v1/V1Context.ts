import { createContext, useContext } from 'react'

/** For whom a REST call acts. Whatever is null or absent is left to the session. */
export type V1ContextInput = {
  /** The empty text asks for a call that belongs to the session, not to an account. */
  accountId?: string | null
  id?: string | null
  apiKey?: string | null
  /** Betas asked for by name, with their versions. */
  betaHeaders?: Record<string, string>
  liveMode?: 'FORCE_TEST' | 'FORCE_LIVE'
}

export const V1Context = createContext<V1ContextInput>({})

export const useV1Context = (): V1ContextInput => useContext(V1Context)
