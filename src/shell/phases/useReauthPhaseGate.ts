/*
 * Translates the app's phase into what the reauthentication context may do. The phases before a
 * loaded session block its prompts, `transitioning` marks the presenter as returning, and a phase
 * without a session cancels a reauthentication under way.
 */
import { useEffect } from 'react'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import type { AppPhaseKind } from '@/session/phase/AppPhase'
import { useAppPhase } from '@/session/phase/AppStateContext'

/**
 * `signed_out` is not in this set; the cancelling effect below covers it.
 */
const blockingKinds: ReadonlySet<AppPhaseKind> = new Set([
  'stored_session_prompt',
  'biometric_failed',
  'loading_session',
  'bootstrap_error',
  'migrating',
  'initializing',
  'awaiting_biometric',
])

/** Blocks reauthentication prompts before a session has loaded and after it has ended. */
export function useReauthPhaseGate(): void {
  const { kind } = useAppPhase()
  const { setPresentationBlocked, setPresenterReturning, cancelReauth, reauthenticating } = useReauthContext()
  const isBlocked = blockingKinds.has(kind)
  const isSwitching = kind === 'transitioning'
  const hasSession = kind === 'signed_in' || isSwitching

  useEffect(() => setPresentationBlocked(isBlocked), [isBlocked, setPresentationBlocked])
  useEffect(() => setPresenterReturning(isSwitching), [isSwitching, setPresenterReturning])

  // `transitioning` counts as having a session, so a switch of account does not cancel a running
  // reauthentication.
  useEffect(() => {
    if (!hasSession && reauthenticating) cancelReauth()
  }, [hasSession, reauthenticating, cancelReauth])
}
