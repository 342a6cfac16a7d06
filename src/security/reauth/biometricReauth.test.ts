/*
 * Checks that `attemptBiometricLogin` gives out the saved password only after a verified prompt,
 * and what it reports otherwise. Every test starts with the password `saved` in the mocked secure
 * store. The verification result is set per test, and the calls to the privacy module show whether
 * a prompt was announced and then withdrawn.
 */
import { secureStore } from '@/platform/secureStore'
import { BiometricOperationCancelledError } from '../biometrics/biometricErrors'
import type { BiometricVerificationResult, NativeSteps } from '../biometrics/contracts'
import { PrivacyScreenModule } from '../privacy/PrivacyScreenModule'
import { attemptBiometricLogin, savePasswordForBiometric } from './biometricReauth'
import { clearReauthPassword } from './reauthPassword'
import { verifyLocalIdentity } from './verifyLocalIdentity'

jest.mock('@/platform/secureStore')
jest.mock('./verifyLocalIdentity')
jest.mock('../privacy/PrivacyScreenModule', () => ({
  PrivacyScreenModule: { setBiometricPromptActive: jest.fn(async () => undefined) },
}))

const tellPrivacy = jest.mocked(PrivacyScreenModule!.setBiometricPromptActive!)
const steps = {} as NativeSteps
const attempt = (isCurrent = () => true) => attemptBiometricLogin('a@b.c', isCurrent, steps)

// The password is saved before the mocks are cleared, so that calls made during this setup do not
// count in the assertions.
beforeEach(async () => {
  await savePasswordForBiometric('saved')
  jest.clearAllMocks()
})

test.each<[BiometricVerificationResult, object]>([
  [{ success: true }, { success: true, password: 'saved' }],
  [
    { success: false, reason: 'cancelled' },
    { success: false, reason: 'biometric_failed' },
  ],
  [
    { success: false, reason: 'enrollment_changed' },
    { success: false, reason: 'enrollment_changed' },
  ],
])('after %j the form gets %j', async (verified, expected) => {
  jest.mocked(verifyLocalIdentity).mockResolvedValueOnce(verified)
  expect(await attempt()).toEqual(expected)
  // The exact list matters: the flag goes up once and comes down once, whether the prompt succeeds
  // or not.
  expect(tellPrivacy.mock.calls).toEqual([[true], [false]])
})

test('no prompt is shown without a saved password or when the secure store fails', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  // This read error is turned into null by `loadStoredPassword`, so the form sees the same reason
  // as for a missing password. It applies once; the second attempt reads a store that really is
  // empty.
  jest.spyOn(secureStore, 'getItem').mockRejectedValueOnce(new Error('locked'))
  expect(await attempt()).toEqual({ success: false, reason: 'no_stored_password' })
  await clearReauthPassword()
  expect(await attempt()).toEqual({ success: false, reason: 'no_stored_password' })
  expect([tellPrivacy.mock.calls, jest.mocked(verifyLocalIdentity).mock.calls]).toEqual([[], []])
})

test('no prompt is shown if the user leaves just before it', async () => {
  let isHere = true
  // The user leaves during the privacy call itself, after the earlier `isCurrent` checks have
  // passed, so only the check inside `guardPrompt` can stop the prompt.
  tellPrivacy.mockImplementationOnce(async () => void (isHere = false))
  expect(await attempt(() => isHere)).toEqual({ success: false, reason: 'error' })
  expect(verifyLocalIdentity).not.toHaveBeenCalled()
  expect(tellPrivacy).toHaveBeenLastCalledWith(false)
})

test('a cancelled operation rejects', async () => {
  // Other errors become the reason `error`; this one has to reach the caller.
  jest.mocked(verifyLocalIdentity).mockRejectedValueOnce(new BiometricOperationCancelledError())
  await expect(attempt()).rejects.toThrow(BiometricOperationCancelledError)
})
