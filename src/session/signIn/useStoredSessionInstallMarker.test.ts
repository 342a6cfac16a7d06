/*
 * Runs the marker hook against a mocked secure store and a fixed installation time. The cases
 * cover a marker from an earlier installation, a missing marker and an installation time that
 * cannot be read.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { AppLogger } from '@/observability/AppLogger'
import { installation } from '@/platform/installation'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState, setStorageItemAsync } from '@/storage/secureItems'
import { useStoredSessionInstallMarker } from './useStoredSessionInstallMarker'

jest.mock('@/platform/secureStore')

const now = '2026-05-01T08:00:00.000Z'
const { lastSeenInstallationTime, lastKnownUserEmail } = SecureStorageKeys
const log = jest.spyOn(AppLogger, 'log').mockReturnValue()

beforeEach(() => jest.spyOn(installation, 'getTime').mockResolvedValue(new Date(now)))

/**
 * Each call mounts a new hook and waits for its check, so a second call in one test stands for the
 * next launch.
 */
async function check() {
  const { result } = renderHook(useStoredSessionInstallMarker)
  await waitFor(() => expect(result.current.installState.checked).toBe(true))
  return result
}

test('a session from an earlier installation is recognised until the marker is written', async () => {
  await setStorageItemAsync(lastSeenInstallationTime, '2020-01-01T00:00:00.000Z')
  await setStorageItemAsync(lastKnownUserEmail, 'ada@tillbook.test')
  const result = await check()
  expect(result.current.installState).toMatchObject({
    hasInstallMismatch: true,
    storedEmail: 'ada@tillbook.test',
  })
  await act(() => result.current.markInstallSeen({ resolveCurrentLaunch: true }))
  expect(result.current).toMatchObject({ isMarkerWritten: true, isLaunchResolved: true })
  // A second check is needed because writing the marker does not update the installState already
  // loaded.
  expect((await check()).current.installState.hasInstallMismatch).toBe(false)
  // The log may say that an e-mail is stored, but must not contain the address.
  expect(JSON.stringify(log.mock.calls)).not.toContain('ada@')
})

test('a first launch has no mismatch and writes the marker', async () => {
  // Clears the marker, so that this test does not depend on what an earlier one stored.
  await setStorageItemAsync(lastSeenInstallationTime, null)
  expect((await check()).current.installState.hasInstallMismatch).toBe(false)
  // The check does not wait for the marker to be written, so the store is polled until the value
  // appears.
  await waitFor(async () => expect(await getStorageState(lastSeenInstallationTime)).toBe(now))
})

test('an unknown installation time counts as no mismatch', async () => {
  jest.spyOn(AppLogger, 'error').mockReturnValue()
  jest.spyOn(installation, 'getTime').mockRejectedValue(new Error('Unknown'))
  expect((await check()).current.installState).toMatchObject({ hasInstallMismatch: false, storedEmail: null })
})
