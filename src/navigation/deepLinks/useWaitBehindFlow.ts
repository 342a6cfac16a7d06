import { useEffect } from 'react'
import { isFlowOpen } from '../findOwnerBeneath'
import { getNavigationContainer } from '../getNavigationContainer'
import { moveLink, type PendingLink } from './deepLinkIntentStore'

/**
 * A link that has waited for a leave guard waits on, until the guarded flow is closed. Otherwise it would close the
 * result of a payment before the user has read it. A link that arrives when the result already shows does not wait.
 */
export function useWaitBehindFlow(pending: PendingLink | null, isGuarded: boolean): void {
  useEffect(() => {
    // A challenge's own link closes no screen.
    if (pending?.state !== 'waiting' || pending.link.kind === 'acf_email') return
    if (isGuarded && isFlowOpen()) moveLink(pending, 'behind_flow')
  }, [pending, isGuarded])

  useEffect(() => {
    if (pending?.state !== 'behind_flow') return undefined
    const moveOn = () => {
      if (!isFlowOpen()) moveLink(pending, 'waiting')
    }
    moveOn()
    return getNavigationContainer()?.addListener('state', moveOn)
  }, [pending])
}
