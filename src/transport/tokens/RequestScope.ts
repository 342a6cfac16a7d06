import { createContext, useContext } from 'react'
import type { CapabilityToken, LiveMode } from './CapabilityToken'

/** The scope of the screens below: the account, its compartment and the mode, which always change together. */
export type RequestScope = { accountToken: string; compartmentId: string; liveMode: LiveMode }

export const RequestScopeContext = createContext<RequestScope | undefined>(undefined)

export function useRequestScope(): RequestScope {
  const scope = useContext(RequestScopeContext)
  if (!scope) throw new Error('useRequestScope must be used within WithMobileToken')
  return scope
}

/**
 * Right after an account switch, screens still hold the previous account's token. Check this before moving money, with
 * the root token rather than a recipient's.
 */
export function isTokenOfScope(token: CapabilityToken, scope: RequestScope): boolean {
  return token.ID === scope.compartmentId && token.LIVE_MODE === scope.liveMode
}
