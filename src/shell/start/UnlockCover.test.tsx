import { fireEvent, render, screen } from '@testing-library/react-native'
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

const failed: BiometricInteractionSnapshot['unlock'] = {
  kind: 'failed',
  reason: 'verification',
  intentId: 'i',
  generation: 0,
  origin: 'warm',
  backdrop: 'recovery',
  trigger: 'automatic',
}

function Cover({ isLocked, isSignedOut }: { isLocked: boolean; isSignedOut: boolean }) {
  const snapshot = useBiometricInteractionSnapshot()
  const actions = useBiometricInteractionActions()
  const locked = { ...snapshot, blocksInput: true, unlock: failed }
  return (
    <BiometricInteractionContext value={{ actions, snapshot: isLocked ? locked : snapshot }}>
      <UnlockCover hasLaunchFailed={false} isSignedOut={isSignedOut} retryAppUnlock={async () => true} />
    </BiometricInteractionContext>
  )
}

test('logging out of the locked app never reveals its screens', () => {
  const { rerender } = render(<Cover isLocked isSignedOut={false} />, { wrapper: ThemeProvider })
  fireEvent.press(screen.getByTestId('unlock-log-out'))
  expect(mockSignOut).toHaveBeenCalledTimes(1)
  // The login has ended, and its lock with it.
  rerender(<Cover isLocked={false} isSignedOut={false} />)
  expect(screen.getByTestId('unlock-log-out')).toBeTruthy()
  rerender(<Cover isLocked={false} isSignedOut />)
  expect(screen.queryByTestId('unlock-log-out')).toBeNull()
})
