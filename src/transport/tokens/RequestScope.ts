import { createContext, useContext } from 'react'
import type { CapabilityToken, LiveMode } from './CapabilityToken'

/** For whom the screens below work: the business, its compartment and the mode, which always change together. */
export type RequestScope = { accountToken: string; compartmentId: string; liveMode: LiveMode }

export const RequestScopeContext = createContext<RequestScope | undefined>(undefined)

export function useRequestScope(): RequestScope {
  const scope = useContext(RequestScopeContext)
  if (!scope) throw new Error('useRequestScope must be used within WithMobileToken')
  return scope
}

/**
 * Right after a switch, screens still hold the token of the business they came from. Whoever moves money asks this
 * first, of the root token and not of a recipient's.
 */
export function isTokenOfScope(token: CapabilityToken, scope: RequestScope): boolean {
  return token.ID === scope.compartmentId && token.LIVE_MODE === scope.liveMode
}
