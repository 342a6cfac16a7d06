import { useEffect, useRef, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { launchSplash } from '@/platform/launchSplash'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import type { AppPhase, AppPhaseKind } from '@/session/phase/AppPhase'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { useIsUpdateRequired } from '@/transport/http/updateRequired'

const startingKinds: readonly AppPhaseKind[] = [
  'migrating',
  'initializing',
  'awaiting_biometric',
  'loading_session',
]

/** When a link launched the app, the splash stays until the link has been opened, so no other screen flashes first. */
function isOpeningLink(phase: AppPhase): boolean {
  if (phase.kind === 'signed_in') return phase.processingDeepLink || phase.pendingIntent !== null
  return phase.kind === 'transitioning' && phase.pendingIntent !== null
}

/** A link may wait for requests that hang. */
const linkPatienceMs = 10_000

/** Hides the launch splash as soon as there is something to see. */
export function useAppStateEffects(): void {
  const phase = useAppPhase()
  const isUpdateRequired = useIsUpdateRequired()
  const { reauthenticating } = useReauthContext()
  const [isLinkOverdue, setIsLinkOverdue] = useState(false)
  // The link waits for a reauthentication, so the user must be able to see that.
  const isHeldByLink = isOpeningLink(phase) && !isLinkOverdue && !reauthenticating
  // The update screen ends the launch in any phase.
  const isHeld = (startingKinds.includes(phase.kind) || isHeldByLink) && !isUpdateRequired
  const isHidden = useRef(false)

  useEffect(() => {
    if (!isHeldByLink || isHidden.current) return undefined
    const timer = setTimeout(() => setIsLinkOverdue(true), linkPatienceMs)
    return () => clearTimeout(timer)
  }, [isHeldByLink])

  useEffect(() => {
    if (isHeld || isHidden.current) return
    isHidden.current = true
    AppLogger.log('[AppStateEffects] Hiding splash screen')
    launchSplash.hide()
  }, [isHeld])
}
