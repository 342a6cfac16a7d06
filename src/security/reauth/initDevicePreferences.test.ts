/*
 * Checks how device preferences survive a restart and how the two biometric switches change them.
 * `devicePreferences.reset()` plays the restart: it empties the state in memory, and
 * `initDevicePreferences` then loads what was stored. Only the outermost biometric calls are
 * mocked, so the switches, the prompt logic and the password storage run together.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { setAppearance } from '@/design-system/theme/appearance'
import { AppLogger } from '@/observability/AppLogger'
import { setColorScheme } from '@/platform/colorScheme'
import { secureStore } from '@/platform/secureStore'
import { biometricAuthStorage, devicePreferences, getDevicePreferences } from '@/storage/devicePreferences'
import { SecureStorageKeys } from '@/storage/keyNames'
import { secureStoreOptions } from '@/storage/secureStoreOptions'
import { authenticateWithEnrollmentBinding } from '../biometrics/authenticateWithEnrollmentBinding'
import type { NativeSteps } from '../biometrics/contracts'
import { clearEnrollmentBinding } from '../biometrics/enrollmentBinding'
import { setBiometricAuthEnabled, setReauthBiometricAuthEnabled } from './biometricPreferences'
import { initDevicePreferences } from './initDevicePreferences'
import { clearReauthPassword, saveReauthPassword } from './reauthPassword'

jest.mock('@/platform/secureStore')
jest.mock('@/platform/installation', () => ({ installation: { getTime: async () => new Date(0) } }))
jest.mock('@/platform/colorScheme', () => ({ setColorScheme: jest.fn() }))
jest.mock('../biometrics/authenticateWithEnrollmentBinding')
jest.mock('../biometrics/enrollmentBinding')

const prompt = jest.mocked(authenticateWithEnrollmentBinding)
const steps = {} as NativeSteps
const isCurrent = () => true
const error = jest.spyOn(AppLogger, 'error').mockImplementation()
const { reauthPassword } = SecureStorageKeys

beforeEach(async () => {
  await AsyncStorage.clear()
  devicePreferences.reset()
  jest.clearAllMocks()
  // A prompt succeeds unless a test says otherwise. Setting this before each test also replaces
  // the implementation that an earlier test left behind, which `clearAllMocks` does not remove.
  prompt.mockResolvedValue({ success: true })
})

// Values are stored as JSON text. If the reauthentication switch is missing or unreadable, it
// follows the app lock; a stored `false` is respected. Values of the wrong kind, such as `7` or
// `"sepia"`, fall back to the defaults.
test.each([
  [{}, ['auto', false, false]],
  [{ biometricAuthEnabled: 'true' }, ['auto', true, true]],
  [{ biometricAuthEnabled: 'true', reauthBiometricAuthEnabled: 'false' }, ['auto', true, false]],
  [{ biometricAuthEnabled: 'true', reauthBiometricAuthEnabled: '{' }, ['auto', true, true]],
  [{ appearance: '"sepia"', biometricAuthEnabled: '7' }, ['auto', false, false]],
  [{ appearance: '"dark"' }, ['dark', false, false]],
])('what is stored as %j loads as %j', async (stored, expected) => {
  jest.spyOn(AppLogger, 'warn').mockImplementation()
  await AsyncStorage.multiSet(Object.entries(stored))
  await initDevicePreferences()
  const { appearance, biometricAuthEnabled, reauthBiometricAuthEnabled } = getDevicePreferences()
  expect([appearance, biometricAuthEnabled, reauthBiometricAuthEnabled]).toEqual(expected)
  // The platform's name for `auto` is `unspecified`; the other values are passed on unchanged.
  expect(setColorScheme).toHaveBeenCalledWith(appearance === 'auto' ? 'unspecified' : appearance)
})

// The lock has a second copy outside AsyncStorage. It decides when the setting is lost or damaged,
// so that the app stays locked, but a readable `false` takes precedence over it.
test.each([
  ['lost', true, () => AsyncStorage.clear()],
  ['damaged', true, () => AsyncStorage.setItem('biometricAuthEnabled', '{')],
  ['off, but still has its copy,', false, () => biometricAuthStorage.update(false)],
])('an app lock whose setting is %s loads as %s', async (_name, isLocked, change) => {
  await setBiometricAuthEnabled(true, isCurrent, steps)
  await change()
  expect((await initDevicePreferences()).biometricAuthEnabled).toBe(isLocked)
})

test('a load for a login that has ended changes nothing', async () => {
  await setAppearance('dark')
  // From here `dark` exists in storage only, which separates what the load returns from what it
  // applies.
  devicePreferences.reset()
  jest.clearAllMocks()
  // The stored values are still returned, but neither the preferences in memory nor the colour
  // scheme may change.
  expect(await initDevicePreferences(() => false)).toMatchObject({ appearance: 'dark' })
  expect(getDevicePreferences()).toEqual({ appearance: 'auto' })
  expect(setColorScheme).not.toHaveBeenCalled()
})

test('turning on both switches prompts once', async () => {
  expect(await setBiometricAuthEnabled(true, isCurrent, steps)).toBe(true)
  await setReauthBiometricAuthEnabled(true, isCurrent, steps)
  // The first prompt recorded a verification time, and `setReauthBiometricAuthEnabled` skips its
  // own prompt when it finds one.
  expect(prompt).toHaveBeenCalledTimes(1)
  devicePreferences.reset()
  expect(await initDevicePreferences()).toMatchObject({
    biometricAuthEnabled: true,
    reauthBiometricAuthEnabled: true,
  })
})

test.each(['cancelled', 'late'])('a %s prompt leaves the lock as it was', async (outcome) => {
  await setBiometricAuthEnabled(true, isCurrent, steps)
  let isHere = true
  // In the `late` case the prompt succeeds, but the user has left by the time it resolves. The
  // success must then be ignored, just like a cancelled prompt.
  prompt.mockImplementation(async () => {
    isHere = outcome !== 'late'
    return outcome === 'late' ? { success: true } : { success: false, reason: 'cancelled' }
  })
  expect(await setBiometricAuthEnabled(false, () => isHere, steps)).toBe(false)
  expect(getDevicePreferences().biometricAuthEnabled).toBe(true)
})

test('turning the lock off clears all biometric data, even when a step fails', async () => {
  await setBiometricAuthEnabled(true, isCurrent, steps)
  await saveReauthPassword('correct horse')
  // One of the four cleanup steps fails. The others must still finish, and the switch still
  // reports true because the settings in memory are already off.
  jest.mocked(clearEnrollmentBinding).mockRejectedValueOnce(new Error('locked'))
  expect(await setBiometricAuthEnabled(false, isCurrent, steps)).toBe(true)
  expect(getDevicePreferences()).toMatchObject({
    biometricAuthEnabled: false,
    reauthBiometricAuthEnabled: false,
    lastBiometricAuthTime: 0,
  })
  expect(await secureStore.getItem(reauthPassword)).toBeNull()
  // Only the failed step is named, without the error itself.
  expect(error.mock.calls).toEqual([
    [
      '[DevicePreferences] Biometric invalidation cleanup incomplete',
      { failed_operations: ['enrollment_binding'] },
    ],
  ])
})

test('clearing the password waits for a pending save and covers both storage locations', async () => {
  await secureStore.setItem(reauthPassword, 'older', secureStoreOptions)
  // The original function is kept from before the spy is installed, so the delayed version can
  // call it without calling itself.
  const { setItem } = secureStore
  jest.spyOn(secureStore, 'setItem').mockImplementationOnce(async (...item) => {
    // The delay keeps the save pending while the clear is requested. If the clear did not wait,
    // `newer` would be written after the deletion and remain stored.
    await new Promise((resolve) => setTimeout(resolve, 5))
    await setItem(...item)
  })
  await Promise.all([saveReauthPassword('newer'), clearReauthPassword()])
  // The key is read without and with the options, since `older` was stored with them and has to go
  // as well.
  expect(await secureStore.getItem(reauthPassword)).toBeNull()
  expect(await secureStore.getItem(reauthPassword, secureStoreOptions)).toBeNull()
})
