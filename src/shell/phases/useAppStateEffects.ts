import { useEffect, useRef } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { launchSplash } from '@/platform/launchSplash'
import type { AppPhase } from '@/session/phase/AppPhase'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { useIsUpdateRequired } from '@/transport/http/updateRequired'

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

/** Hides the launch splash as soon as there is something to see. */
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
}
