/*
 * Renders the form with default props and checks what the user sees, types and hears from a screen
 * reader. The two tables at the end test the pure functions that give the submit button its label
 * and its enabled state.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import { AccessibilityInfo, Platform, StyleSheet } from 'react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { useIntl } from '@wisp/intl'
import { ReauthenticationForm, type ReauthenticationFormProps } from './ReauthenticationForm'
import { getSubmitButtonLabel, isSubmitButtonEnabled } from './submitButton'

// The kinds arrive in a promise, so the biometric name is not there on the first render. The test
// that reads it waits with findByText.
jest.mock('@/platform/biometrics', () => ({ biometrics: { getKinds: async () => ['fingerprint', 'face'] } }))

/**
 * The switch is on but no password is saved, so by default the password field shows. Tests
 * override only what they are about.
 */
const props: ReauthenticationFormProps = {
  step: 'password',
  loading: false,
  error: null,
  successMessage: null,
  password: '',
  twoFAType: undefined,
  shouldObfuscate2FA: false,
  tempEnableBiometricAuth: true,
  biometricPassword: null,
  submitButtonEnabled: true,
  submitButtonLabel: 'Confirm',
  onPasswordChange: jest.fn(),
  onVerificationCodeChange: jest.fn(),
  onBiometricToggle: jest.fn(),
  onSubmit: jest.fn(),
  onBackOrCancel: jest.fn(),
}
const draw = (more: Partial<ReauthenticationFormProps>) =>
  render(<ReauthenticationForm {...props} {...more} />, { wrapper: ThemeProvider })

// Also puts back the replaced Platform.OS. Otherwise the tests after the iOS one would run as iOS.
afterEach(() => jest.restoreAllMocks())

test('a saved password replaces the password field while the switch is on', async () => {
  draw({ biometricPassword: 'saved' })
  expect(await screen.findByText('Verifying with Fingerprint…')).toBeTruthy()
  expect(screen.queryByLabelText('Password')).toBeNull()
  screen.rerender(
    <ReauthenticationForm {...props} biometricPassword="saved" tempEnableBiometricAuth={false} />,
  )
  expect(screen.getByLabelText('Password')).toBeTruthy()
})

test('a screen reader speaks why the password was refused', () => {
  draw({ error: 'Wrong password' })
  expect(screen.getByText('Wrong password')).toHaveProp('accessibilityLiveRegion', 'polite')
  // Live regions work on Android only, so on iOS the message must be announced by a call. The
  // platform has to change before the second draw.
  jest.replaceProperty(Platform, 'OS', 'ios')
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
  draw({ error: 'Still wrong' })
  expect(announce).toHaveBeenCalledWith('Still wrong', { queue: true })
})

test('a code keeps only its digits, also those of other keypads, and the previous error is cleared first', () => {
  const calls: string[] = []
  draw({
    step: 'otp',
    twoFAType: 'app',
    // Both callbacks write to one list, so the assertion covers their order as well as their
    // values.
    onOtpErrorClear: () => calls.push('clear'),
    onVerificationCodeChange: (code) => calls.push(code),
  })
  const field = screen.getByLabelText('Enter the 6-digit code from your authenticator app.')
  fireEvent.changeText(field, '12 34-56')
  // The digits 1 to 4 come from Arabic, Persian and Devanagari keypads and 5 and 6 are ASCII. The
  // result must be plain ASCII.
  fireEvent.changeText(field, '١٢۳४56')
  expect(calls).toEqual(['clear', '123456', 'clear', '123456'])
  expect(screen.getByText('Back')).toBeTruthy()
})

test('the invisible field of the code can be tapped on an iPhone, which skips views below an opacity of 0.01', () => {
  draw({ step: 'otp', twoFAType: 'app' })
  // Exactly 0.01 would fail below: rounded to 32 bits it becomes about 0.00999999978, which is
  // under the limit.
  const { opacity } = StyleSheet.flatten(screen.getByLabelText(/6-digit code/).props.style)
  // As a 32-bit number, which is what iOS stores.
  expect(Math.fround(opacity)).toBeGreaterThanOrEqual(0.01)
})

// In the second row both flags are true, and opening the app wins over resending. Without a single
// app name the label is generic.
test.each([
  [true, false, 'Authy', 'Open Authy'],
  [true, true, undefined, 'Open authenticator app'],
  [false, true, 'Authy', 'Resend code'],
  [false, false, undefined, 'Confirm'],
])('opens %s, resends %s with %s: “%s”', (opens, resends, client, label) => {
  const intl = renderHook(() => useIntl()).result.current
  expect(getSubmitButtonLabel('otp', opens, resends, client, intl)).toBe(label)
})

// Loading disables the button whatever else holds. On the code step it is enabled without any
// password, while the password step needs a typed or a ready one.
test.each([
  [true, 'otp', true, 'p', false],
  [false, 'otp', false, '', true],
  [false, 'password', false, '', false],
  [false, 'password', true, '', true],
  [false, 'password', false, 'p', true],
] as const)(
  'loading %s, step %s, ready %s, password "%s": enabled is %s',
  (loading, step, ready, password, enabled) => {
    expect(isSubmitButtonEnabled(loading, step, ready, password)).toBe(enabled)
  },
)
