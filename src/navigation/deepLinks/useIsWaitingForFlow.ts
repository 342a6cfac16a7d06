import { useEffect, useState } from 'react'
import { findOwnerBeneath } from '../findOwnerBeneath'
import { getNavigationContainer } from '../getNavigationContainer'
import type { ParsedDeepLink } from './ParsedDeepLink'

const isFlowOpen = () => (findOwnerBeneath(getNavigationContainer()?.getRootState())?.covers.length ?? 0) > 0

/**
 * Whether a link that has waited for a leave guard waits on, until the guarded flow is closed. Otherwise it would close
 * the result of a payment before the user has read it. A link that arrives when the result already shows does not wait.
 */
export function useIsWaitingForFlow(link: ParsedDeepLink | null, isGuarded: boolean): boolean {
  const [waiting, setWaiting] = useState<ParsedDeepLink | null>(null)
  // oxlint-disable-next-line react/set-state-in-effect
  useEffect(() => setWaiting((latest) => (isGuarded && isFlowOpen() ? link : latest)), [link, isGuarded])
  useEffect(() => {
    if (!waiting) return undefined
    return getNavigationContainer()?.addListener('state', () => {
      if (!isFlowOpen()) setWaiting(null)
    })
  }, [waiting])
  return waiting !== null && waiting === link
}
