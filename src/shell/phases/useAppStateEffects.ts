import { useEffect, useRef } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { launchSplash } from '@/platform/launchSplash'
import type { AppPhase } from '@/session/phase/AppPhase'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { useIsUpdateRequired } from '@/transport/http/updateRequired'

/** When a link launched the app, the splash stays until the link has been opened, so no other screen flashes first. */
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
  // The update screen ends the launch in any phase.
  const isHeld = holdsSplash(phase) && !isUpdateRequired
  const isHidden = useRef(false)

  useEffect(() => {
    if (isHeld || isHidden.current) return
    isHidden.current = true
    AppLogger.log('[AppStateEffects] Hiding splash screen')
    launchSplash.hide()
  }, [isHeld])
}
