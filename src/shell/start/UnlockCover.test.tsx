/*
 * Tests the unlock cover in two situations: logging out while the app is locked, and lying above
 * native screens on iOS. A small wrapper feeds it a chosen lock state through the biometric
 * context. Each test then rerenders the same tree with new props, so the cover keeps its own state
 * as it does in the app.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native'
import { Keyboard, Platform } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import {
  BiometricInteractionContext,
  type BiometricInteractionSnapshot,
  useBiometricInteractionActions,
  useBiometricInteractionSnapshot,
} from '@/security/biometrics/BiometricInteractionContext'
import { UnlockCover } from './UnlockCover'

const mockSignOut = jest.fn(async () => undefined)
jest.mock('@/session/records/useSession', () => ({ useAuthActions: () => ({ signOut: mockSignOut }) }))
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }))

/**
 * A failed unlock with the recovery backdrop is what brings up the retry and log-out buttons.
 */
const failed: BiometricInteractionSnapshot['unlock'] = {
  kind: 'failed',
  reason: 'verification',
  intentId: 'i',
  generation: 0,
  origin: 'warm',
  backdrop: 'recovery',
  trigger: 'automatic',
}

type CoverProps = { unlock?: BiometricInteractionSnapshot['unlock']; isSignedOut?: boolean }

function Cover({ unlock, isSignedOut = false }: CoverProps) {
  const snapshot = useBiometricInteractionSnapshot()
  const actions = useBiometricInteractionActions()
  // Without an unlock, the context's own snapshot passes through unchanged, as if no lock existed.
  const locked = unlock && { ...snapshot, blocksInput: true, unlock }
  return (
    <BiometricInteractionContext value={{ actions, snapshot: locked ?? snapshot }}>
      <UnlockCover hasLaunchFailed={false} isSignedOut={isSignedOut} retryAppUnlock={async () => true} />
    </BiometricInteractionContext>
  )
}

test('logging out of the locked app never reveals its screens', () => {
  const { rerender } = render(<Cover unlock={failed} />, { wrapper: ThemeProvider })
  fireEvent.press(screen.getByTestId('unlock-log-out'))
  expect(mockSignOut).toHaveBeenCalledTimes(1)
  // The login has ended, and its lock with it.
  rerender(<Cover />)
  // Neither a lock nor a failed launch holds the cover up now, only its memory that the user is
  // leaving.
  expect(screen.getByTestId('unlock-log-out')).toBeTruthy()
  // Once the app is signed out, the cover forgets that and disappears.
  rerender(<Cover isSignedOut />)
  expect(screen.queryByTestId('unlock-log-out')).toBeNull()
})

test('on iOS, the cover lies above native modal screens, and above the keyboard once it has buttons', () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  const hideKeyboard = jest.spyOn(Keyboard, 'dismiss')
  // Searches only inside the overlay window, because a plain screen query would also find a cover
  // drawn beneath the native modals. It is a function so that each call looks at the latest
  // render.
  const topWindow = () => within(screen.UNSAFE_getByType(FullWindowOverlay))
  // Waiting with the content backdrop blocks input without recovery, so there is only the labelled
  // cover and no buttons.
  const pending = { ...failed, kind: 'waiting', backdrop: 'content' } as const
  const { rerender } = render(<Cover unlock={pending} />, { wrapper: ThemeProvider })
  expect(topWindow().getByLabelText('Unlock Tillbook')).toBeTruthy()
  // The failure brings up the buttons, which an open keyboard could hide.
  rerender(<Cover unlock={failed} />)
  expect(topWindow().getByTestId('unlock-retry')).toBeTruthy()
  expect(hideKeyboard).toHaveBeenCalled()
})
