/*
 * Combines app-wide state into the two signals that the tour provider needs. Any one of the
 * biometric, reauthentication or modal conditions counts as covering the tour.
 */
import type { ReactNode } from 'react'
import { useModalPresentation } from '@/design-system/modal/modalPresentation'
import { useBiometricInteractionSnapshot } from '@/security/biometrics/BiometricInteractionContext'
import { useReauthContext } from '@/security/reauth/ReauthContext'
import { useAppPhase } from '@/session/phase/AppStateContext'
import { useSessionLoading } from '@/session/records/useSession'
import { SpotlightTourProvider } from './SpotlightTourProvider'

/** Tells the tour whether something covers the screen, and whether the user can interact with it. */
export function SpotlightTourLifecycleBridge({ children }: { children?: ReactNode }) {
  const { blocksInput } = useBiometricInteractionSnapshot()
  const { reauthenticating, presentation, presentationBlocked } = useReauthContext()
  const { hasPresentedModal } = useModalPresentation()
  // This affects only whether a tour may start and whether its waiting time runs. A card already
  // on screen is not interrupted when it turns false, unlike when the tour becomes covered.
  const { kind } = useAppPhase()
  const { isSigningOut } = useSessionLoading()
  return (
    <SpotlightTourProvider
      covered={
        blocksInput || reauthenticating || presentation !== null || presentationBlocked || hasPresentedModal
      }
      canInteract={kind === 'signed_in' && !isSigningOut}
    >
      {children}
    </SpotlightTourProvider>
  )
}
