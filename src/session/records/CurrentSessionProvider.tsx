/*
 * Hands a loaded session down the React tree and lets screens read it, or just its account,
 * without checking for undefined. Both hooks throw when no provider is above them.
 */
import { createContext, type ReactNode, useContext } from 'react'
import type { SessionInfo } from './SessionInfo'

/**
 * The undefined default is what lets the hooks notice a missing provider.
 */
const CurrentSessionContext = createContext<SessionInfo | undefined>(undefined)

type Props = { session: SessionInfo; children: ReactNode }

/** Screens below it can rely on an account being loaded. */
export function CurrentSessionProvider({ session, children }: Props) {
  return <CurrentSessionContext value={session}>{children}</CurrentSessionContext>
}

export function useCurrentSession(): SessionInfo {
  const session = useContext(CurrentSessionContext)
  if (!session) throw new Error('useCurrentSession must be used within a CurrentSessionProvider')
  return session
}

export function useCurrentAccount(): SessionInfo['account'] {
  const session = useContext(CurrentSessionContext)
  if (!session) throw new Error('useCurrentAccount must be used within a CurrentSessionProvider')
  return session.account
}
