import { useEffect, useRef, useState } from 'react'
import { usePendingLink } from '@/navigation/deepLinks/deepLinkIntentStore'
import { AppLogger } from '@/observability/AppLogger'
import { launchSplash } from '@/platform/launchSplash'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import type { AppPhaseKind } from '@/session/phase/AppPhase'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { useIsUpdateRequired } from '@/transport/http/updateRequired'

const startingKinds: readonly AppPhaseKind[] = [
  'migrating',
  'initializing',
  'awaiting_biometric',
  'loading_session',
]

/** A link may wait for requests that hang. */
const linkPatienceMs = 10_000

/** Hides the launch splash as soon as there is something to see. */
export function useAppStateEffects(): void {
  const { kind } = useAppPhase()
  const hasSession = kind === 'signed_in' || kind === 'transitioning'
  const hasPendingLink = usePendingLink() !== null
  const isUpdateRequired = useIsUpdateRequired()
  const { reauthenticating } = useReauthContext()
  const [isLinkOverdue, setIsLinkOverdue] = useState(false)
  // When a link launched the app, the splash stays until the link has been opened, so no other screen flashes first.
  // But the link waits for a reauthentication, so the user must be able to see that.
  const isHeldByLink = hasSession && hasPendingLink && !isLinkOverdue && !reauthenticating
  // The update screen ends the launch in any phase.
  const isHeld = (startingKinds.includes(kind) || isHeldByLink) && !isUpdateRequired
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
