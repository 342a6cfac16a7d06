/*
 * Toggles the hook once per case against the stored preferences, with enrolment and the biometric
 * prompt replaced by mocks. The table checks both preferences and the number of prompts, and the
 * last test checks the message shown when nothing is enrolled.
 */
import { act, renderHook } from '@testing-library/react-native'
import { toastStore } from '@/design-system/toast/toastStore'
import { biometrics } from '@/platform/biometrics'
import { passesBiometricPrompt } from '@/security/reauth/verifyLocalIdentity'
import { changeDevicePreferences, getDevicePreferences } from '@/storage/devicePreferences'
import { useToggleBiometricAuth } from './useToggleBiometricAuth'

jest.mock('@/platform/secureStore')
jest.mock('@/security/reauth/verifyLocalIdentity')
const isEnrolled = jest.spyOn(biometrics, 'isEnrolled')
// Runs the verification's callback at once, so the test reaches the preference changes without a
// real interaction.
jest.mock('@/security/biometrics/BiometricInteractionContext', () => ({
  useBiometricInteractionActions: () => ({ runVerification: (_: unknown, run: () => unknown) => run() }),
}))

// The app lock, then biometric reauthentication.
test.each([
  { before: [false, false], passes: true, prompts: 1, after: [true, true] },
  { before: [true, false], passes: true, prompts: 1, after: [false, false] },
  { before: [false, true], passes: true, prompts: 0, after: [false, false] },
  { before: [true, true], passes: false, prompts: 1, after: [true, true] },
  { before: [false, false], passes: false, prompts: 1, after: [false, false] },
])('$before becomes $after when the prompt passes: $passes', async ({ before, passes, prompts, after }) => {
  // The mock is shared by all rows, so calls left from an earlier row would spoil the count of
  // prompts.
  const prompt = jest.mocked(passesBiometricPrompt).mockReset()
  prompt.mockImplementation(async () => {
    if (passes) changeDevicePreferences({ lastBiometricAuthTime: 1 })
    return passes
  })
  // Set before the hook is rendered, because the hook picks its target from the preferences it
  // reads while rendering. The time goes back to 0 so that an earlier row's passed prompt does not
  // carry over.
  changeDevicePreferences({
    biometricAuthEnabled: before[0],
    reauthBiometricAuthEnabled: before[1],
    lastBiometricAuthTime: 0,
  })

  isEnrolled.mockResolvedValue(true)
  const { result } = renderHook(useToggleBiometricAuth)
  await act(() => result.current())
  const { biometricAuthEnabled, reauthBiometricAuthEnabled } = getDevicePreferences()
  // In the third row only reauthentication is on: the switch counts as on, so toggling turns both
  // off, with no prompt expected.
  expect([biometricAuthEnabled, reauthBiometricAuthEnabled]).toEqual(after)
  expect(prompt).toHaveBeenCalledTimes(prompts)
})

test('a phone without a fingerprint or face is told to set one up', async () => {
  changeDevicePreferences({ biometricAuthEnabled: false, reauthBiometricAuthEnabled: false })
  isEnrolled.mockResolvedValue(false)
  const { result } = renderHook(useToggleBiometricAuth)
  await act(() => result.current())
  expect(toastStore.getState().activeToast?.params.text1).toMatch(/set up a fingerprint/)
})
