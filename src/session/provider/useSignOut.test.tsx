/*
 * These tests mount a screen with a leave guard on, whose effect hands the hook's `signOut` to a
 * variable of the module, and then call that variable from outside React. They move the clock by
 * hand to look at a sign-out halfway through: what has already happened, what still waits, and
 * when the promise ends.
 */
import { act, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Platform } from 'react-native'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import { notifications } from '@/platform/notifications'
import { renderScreen } from '@/testing/renderScreen'
import { useSignOut } from './useSignOut'

jest.mock('@/platform/webCookies', () => ({ clearWebCookies: async () => undefined }))
jest.mock('./clearCredentials', () => ({ clearCredentials: async () => undefined }))

const unregister = jest.spyOn(notifications, 'unregister')
const onSignedOut = jest.fn()
let signOut = () => Promise.resolve()

/** Locked, as a flow is while it moves money. */
function LockedScreen() {
  const actions = useSignOut({
    cancelInflight: jest.fn(),
    setIsLoadingAccount: jest.fn(),
    clearLoginAttribution: jest.fn(),
    clearData: async () => undefined,
    forgetSession: jest.fn(),
    clearAccountHeaders: jest.fn(),
    onSignedOut,
  })
  useLeaveGuard(true)
  // Without `void` the effect would return the assigned function, and React would call it as the
  // effect's cleanup, starting a sign-out on unmount.
  useEffect(() => void (signOut = actions.signOut))
  return null
}

test('on iOS, a sign-out closes all modal screens, even a locked one, before the signed-in screens go', async () => {
  const app = await renderScreen(<LockedScreen />, { at: '/settings/accountSwitcher' })
  jest.replaceProperty(Platform, 'OS', 'ios')
  let end = Promise.resolve()
  // The promise goes into `end` and not back to `act`, which would otherwise wait for the whole
  // sign-out and miss the state in between.
  await act(async () => void (end = signOut()))
  expect([app.pathname(), onSignedOut.mock.calls.length]).toEqual(['/home', 0])
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(onSignedOut).toHaveBeenCalledTimes(1)
  await end

  // With nothing left to close, it waits for nothing.
  act(() => void signOut())
  expect(onSignedOut).toHaveBeenCalledTimes(2)
  await act(async () => undefined)
})

test('a phone that could not be unregistered is unregistered at the next start', async () => {
  // Only the first call fails, so the retry goes through.
  unregister.mockClear().mockRejectedValueOnce(new Error('No connection'))
  const start = async () => {
    await renderScreen(<LockedScreen />, { at: '/home' })
    await act(() => jest.advanceTimersByTimeAsync(100))
    return unregister.mock.calls.length
  }
  expect(await start()).toBe(0)
  await act(() => signOut())
  const counts = []
  for (let starts = 0; starts < 2; starts += 1) {
    await screen.unmountAsync()
    counts.push(await start())
  }
  // Call one fails during the sign-out, call two is the retry at the first restart, and the second
  // restart adds none.
  expect(counts).toEqual([2, 2])
})

test('notifications are turned off, and a sign-out waits at most five seconds for it', async () => {
  // It stays pending for good, so only the time limit can end the wait.
  unregister.mockClear().mockReturnValue(new Promise(() => undefined))
  await renderScreen(<LockedScreen />, { at: '/home' })
  const onEnd = jest.fn()
  await act(async () => void signOut().then(onEnd))
  await act(() => jest.advanceTimersByTimeAsync(4900))
  expect([unregister.mock.calls.length, onEnd.mock.calls.length]).toEqual([1, 0])
  // 4900 + 200 = 5100 ms, just past the limit of 5000.
  await act(() => jest.advanceTimersByTimeAsync(200))
  expect(onEnd).toHaveBeenCalledTimes(1)
})
