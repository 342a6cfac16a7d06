/*
 * Combines account, preference, killswitch and reauthentication state into one wish and passes it
 * to the native module in an effect. The component renders nothing.
 */
import { useEffect } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import { useReauthContext } from '../reauth/ReauthContext'
import {
  useIsPrivacyScreenKillswitchActive,
  usePrivacyScreenEnabled,
} from '../reauth/privacyScreenPreference'
import { PrivacyScreenModule } from './PrivacyScreenModule'

function setEnabled(enabled: boolean, failure: string): void {
  // Without a module the whole chain is skipped. A rejection is logged, not thrown, so the app
  // goes on without the change.
  PrivacyScreenModule?.setEnabled(enabled).catch((error: unknown) => AppLogger.warn(failure, { error }))
}

/** Hides the app's content from screenshots and the app switcher while mounted and enabled. */
export function PrivacyScreen() {
  const isActivated = useIsAccountActivated()
  const isChosen = usePrivacyScreenEnabled()
  const isKilled = useIsPrivacyScreenKillswitchActive()
  const { reauthenticating } = useReauthContext()
  const isWanted = isActivated && isChosen && !isKilled && !reauthenticating

  useEffect(() => {
    setEnabled(isWanted, 'Failed to set privacy screen enabled state')
    // Also runs before each change of `isWanted`, so protection is switched off briefly before a
    // new value is set.
    return () => setEnabled(false, 'Failed to disable privacy screen on unmount')
  }, [isWanted])

  return null
}
