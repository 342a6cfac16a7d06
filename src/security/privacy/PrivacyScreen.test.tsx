/*
 * Renders the privacy screen with mocked preferences and records what it passes to the native
 * module. The table covers the conditions for protection one by one; the last test follows the
 * order of calls through a reauthentication and an unmount.
 */
import { render } from '@testing-library/react-native'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import {
  useIsPrivacyScreenKillswitchActive,
  usePrivacyScreenEnabled,
} from '../reauth/privacyScreenPreference'
import { ReauthContext, useReauthContext } from '../reauth/ReauthContext'
import { PrivacyScreen } from './PrivacyScreen'
import { PrivacyScreenModule } from './PrivacyScreenModule'

jest.mock('@/session/access/accountPredicates', () => ({ useIsAccountActivated: jest.fn() }))
jest.mock('../reauth/privacyScreenPreference')
jest.mock('./PrivacyScreenModule', () => ({
  PrivacyScreenModule: { setEnabled: jest.fn(async () => undefined) },
}))

/**
 * Flattens the argument lists, so that calls with `true` and then `false` read as `[true, false]`.
 */
const calls = () => jest.mocked(PrivacyScreenModule!.setEnabled).mock.calls.flat()

function Screen({ isReauthenticating }: { isReauthenticating: boolean }) {
  // Takes the context's default value and replaces just the one field that the component reads.
  const reauth = { ...useReauthContext(), reauthenticating: isReauthenticating }
  return (
    <ReauthContext value={reauth}>
      <PrivacyScreen />
    </ReauthContext>
  )
}

// The module mock is shared by all tests, so calls left from an earlier one would spoil the exact
// lists below.
beforeEach(() => jest.clearAllMocks())

test.each([
  [true, true, false, true],
  [false, true, false, false],
  [true, false, false, false],
  [true, true, true, false],
])('activated %s, chosen %s, killed %s: protected is %s', (isActivated, isChosen, isKilled, expected) => {
  jest.mocked(useIsAccountActivated).mockReturnValue(isActivated)
  jest.mocked(usePrivacyScreenEnabled).mockReturnValue(isChosen)
  jest.mocked(useIsPrivacyScreenKillswitchActive).mockReturnValue(isKilled)
  render(<Screen isReauthenticating={false} />)
  expect(calls()).toEqual([expected])
})

test('protection is off during a reauthentication and after unmount', () => {
  jest.mocked(useIsAccountActivated).mockReturnValue(true)
  jest.mocked(usePrivacyScreenEnabled).mockReturnValue(true)
  jest.mocked(useIsPrivacyScreenKillswitchActive).mockReturnValue(false)
  const { rerender, unmount } = render(<Screen isReauthenticating={false} />)
  rerender(<Screen isReauthenticating />)
  rerender(<Screen isReauthenticating={false} />)
  unmount()
  // Mounting gives `true`. Each change then gives two calls, the cleanup's `false` and the new
  // value: `false, false` at the start of the reauthentication, `false, true` at its end.
  // Unmounting adds the last `false`.
  expect(calls()).toEqual([true, false, false, false, true, false])
})
