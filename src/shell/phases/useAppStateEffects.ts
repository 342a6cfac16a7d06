import { useEffect, useRef } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { launchSplash } from '@/platform/launchSplash'
import { useIsUpdateRequired } from '@/transport/http/updateRequired'
import { endEarlyLanding } from '../launch/endEarlyLanding'
import type { AppPhase } from './AppPhase'
import { useAppPhase } from './useAppPhase'

/** An app opened by a link shows its splash until the link has led somewhere, not a screen that is about to go. */
function holdsSplash(phase: AppPhase): boolean {
  switch (phase.kind) {
    case 'migrating':
    case 'initializing':
    case 'awaiting_biometric':
    case 'loading_session':
      return true
    case 'signed_in':
      return phase.processingDeepLink || phase.pendingIntent !== null
    case 'transitioning':
      return phase.pendingIntent !== null
    default:
      return false
  }
}

/** Takes away what stood in for the app while it started, as soon as there is something to see. */
export function useAppStateEffects(): void {
  const phase = useAppPhase()
  const isUpdateRequired = useIsUpdateRequired()
  // The screen that asks for an update ends a launch in whatever phase it stands.
  const isHeld = holdsSplash(phase) && !isUpdateRequired
  const isHidden = useRef(false)

  useEffect(() => {
    if (isHeld || isHidden.current) return
    isHidden.current = true
    AppLogger.log('[AppStateEffects] Hiding splash screen')
    launchSplash.hide()
  }, [isHeld])

  // The landing screen takes over from its stand-in by itself.
  const needsStandIn = !isUpdateRequired && (isHeld || phase.kind === 'signed_out')
  useEffect(() => {
    if (!needsStandIn) endEarlyLanding()
  }, [needsStandIn])
}
