/*
 * Runs the check against mocked stores, where a setItem on the secure store stands for the prompt
 * that binds and a getItem for the prompt that compares, so counting calls counts prompts. The
 * stores keep their content between calls: within a test the first verify binds and the next one
 * compares. The steps just run what they are given, so no arbiter takes part.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { AppLogger } from '@/observability/AppLogger'
import { secureStore } from '@/platform/secureStore'
import { authenticateWithEnrollmentBinding } from './authenticateWithEnrollmentBinding'
import { BiometricOperationCancelledError } from './biometricErrors'
import { clearEnrollmentBinding, invalidateEnrollmentBinding } from './enrollmentBinding'

jest.mock('@/platform/secureStore')

const logError = jest.spyOn(AppLogger, 'error').mockImplementation()
const read = jest.spyOn(secureStore, 'getItem')
const write = jest.spyOn(secureStore, 'setItem')
const isCurrent = () => true
const steps = {
  authenticate: jest.fn(),
  runProtectedRead: <Result>(step: () => Promise<Result>) => step(),
  runProtectedWrite: <Result>(step: () => Promise<Result>) => step(),
}
const versionKey = 'biometricEnrollmentBindingVersion'
const verify = () => authenticateWithEnrollmentBinding(isCurrent, steps)
const coded = (code?: unknown) => Object.assign(new Error('The store said no'), { code })

beforeEach(async () => {
  // Clearing the binding calls the storage mocks itself, so the counts are reset only afterwards.
  // clearAllMocks keeps implementations, which leaves logError silent.
  await clearEnrollmentBinding()
  jest.clearAllMocks()
})

test('the first check binds the phone’s biometrics, later ones compare, each with one prompt', async () => {
  expect(await verify()).toEqual({ success: true })
  expect([write.mock.calls.length, read.mock.calls.length]).toEqual([1, 0])
  expect(await verify()).toEqual({ success: true })
  expect([write.mock.calls.length, read.mock.calls.length]).toEqual([1, 1])
  expect(read.mock.calls[0]?.[1]).toMatchObject({ requireAuthentication: true })

  // After an invalidation the check refuses instead of binding again. It takes a clear to get back
  // to the unbound state.
  await invalidateEnrollmentBinding()
  expect(await verify()).toEqual({ success: false, reason: 'enrollment_changed' })
  await clearEnrollmentBinding()
  expect(await verify()).toEqual({ success: true })
})

test.each(['2', '{'])(
  'a stored version %s counts as an enrollment change, without a prompt',
  async (version) => {
    await AsyncStorage.setItem(versionKey, version)
    expect(await verify()).toEqual({ success: false, reason: 'enrollment_changed' })
    // Both lists are empty because the refusal comes from the version alone, before the secure
    // store is touched.
    expect([write.mock.calls, read.mock.calls]).toEqual([[], []])
  },
)

test.each([
  ['ERR_DECRYPT', 'enrollment_changed', 'failed'],
  ['ERR_AUTHENTICATION', 'cancelled', 'cancelled'],
  ['ERR_OTHER', 'failed', 'failed'],
])('native error %s gives %s when comparing and %s when binding', async (code, compared, bound) => {
  // The rejected write leaves nothing bound, so the plain verify that follows binds, and only the
  // third call gets as far as the comparing read.
  write.mockRejectedValueOnce(coded(code))
  expect(await verify()).toEqual({ success: false, reason: bound })
  await verify()
  read.mockRejectedValueOnce(coded(code))
  expect(await verify()).toEqual({ success: false, reason: compared })
})

test('a binding that fails is logged without its message', async () => {
  // The code 7 is not a string, so it is logged as 'unknown'.
  write.mockRejectedValueOnce(coded(7))
  await verify()
  expect(logError).toHaveBeenCalledWith('[BiometricEnrollmentBinding] Failed to establish binding', {
    failure_code: 'unknown',
    failure_kind: 'Error',
  })
})

test('a cancelled operation rejects', async () => {
  write.mockRejectedValueOnce(new BiometricOperationCancelledError())
  await expect(verify()).rejects.toThrow(BiometricOperationCancelledError)
})

test('nothing is bound if the caller is no longer current after the prompt', async () => {
  let isHere = true
  // The caller goes stale during the write: after the first isCurrent check has passed, but before
  // the version would be recorded.
  write.mockImplementationOnce(async () => void (isHere = false))
  const result = await authenticateWithEnrollmentBinding(() => isHere, steps)
  expect(result).toEqual({ success: false, reason: 'failed' })
  expect(await AsyncStorage.getItem(versionKey)).toBeNull()
})

test('clearing continues after a failed step, then rejects', async () => {
  await verify()
  jest.mocked(AsyncStorage.removeItem).mockRejectedValueOnce(new Error('full'))
  await expect(clearEnrollmentBinding()).rejects.toThrow('Failed to clear biometric enrollment binding')
  // After a complete clear this check would bind anew and succeed, as in the first test. What the
  // failed step left behind makes it refuse instead.
  expect(await verify()).toEqual({ success: false, reason: 'enrollment_changed' })
})
