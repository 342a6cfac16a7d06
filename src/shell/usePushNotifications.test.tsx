/*
 * Mounts `usePushNotifications` in a small shell and checks when the phone is registered for
 * pushes, when that has to wait, and when the permission dialog appears. `signIn` resets the
 * session, fixes the permission that the system reports, renders the shell with a given server
 * answer and lets the first work finish. `returnToApp` plays a return to the foreground, on which
 * the hook tries again. The hook returns nothing but a dialog, so the tests judge it by requests,
 * analytics events and the stored token.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import * as Expo from 'expo-notifications'
import { useState } from 'react'
import { AppState, Button } from 'react-native'
import { getStoredPushToken } from '@/navigation/pushNotifications/pushRegistration'
import { notifications } from '@/platform/notifications'
import type { PermissionState } from '@/platform/notifications.types'
import { unregisterPhone } from '@/session/provider/phoneUnregistration'
import { resetSessionState } from '@/session/provider/sessionResets'
import { clearAllUserStorages } from '@/storage/createUserStorage'
import { renderScreen } from '@/testing/renderScreen'
import { getChangeCount } from '@wisp/data/client/links/changes'
import { loseConnection, refuse } from '@wisp/data/testing'
import { usePushNotifications } from './usePushNotifications'

jest.mock('@/transport/http/getLsid', () => ({ getLsid: async () => null }))

const register = 'POST /ajax/user_devices/:apns_token'
const granted: PermissionState = { status: 'granted', canAskAgain: true }

const Push = () => usePushNotifications().PermissionDialog

/** A switch of account remounts the hook. */
function Shell() {
  const [account, setAccount] = useState(0)
  return (
    <>
      <Push key={account} />
      <Button title="Switch" onPress={() => setAccount(account + 1)} />
    </>
  )
}

/**
 * Moves the fake clock on by a second inside `act`, so that the hook's promises and timers run and
 * their renders are applied.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000))

/**
 * Records the listeners so that `returnToApp` can call them directly.
 */
const follow = jest.spyOn(AppState, 'addEventListener')
async function returnToApp() {
  // Calls every `change` listener recorded since the last `mockClear`, including those of
  // components that have since unmounted.
  act(() => follow.mock.calls.forEach(([event, tell]) => event === 'change' && tell('active')))
  await settle()
}

async function signIn(permission: PermissionState, answer: unknown = { device: 'dev_1' }) {
  // Resets the session but leaves the stored push token alone, which the first test relies on when
  // it signs in twice.
  act(() => resetSessionState('signOut'))
  const read = jest.spyOn(notifications, 'getPermission').mockResolvedValue(permission)
  jest.spyOn(notifications, 'requestPermission').mockImplementation(async () => {
    // Once the permission is granted, later reads must report it too, as they would on a phone.
    read.mockResolvedValue(granted)
    return granted
  })
  const app = await renderScreen(<Shell />, { answers: { [register]: answer } })
  await settle()
  return app
}

beforeEach(async () => {
  for (const level of ['debug', 'warn'] as const) jest.spyOn(console, level).mockImplementation()
  follow.mockClear()
  // A push token left by one test would make the next one skip its request.
  await clearAllUserStorages()
})

test('a new user is asked at once and registered; the next start skips the same token', async () => {
  const app = await signIn({ status: 'undetermined', canAskAgain: true })
  expect(app.requests(register)).toMatchObject([
    { input: { apns_token: 'push-token', app_target: 'tillbook' } },
  ])
  expect(app.events('permissions.granted')).toMatchObject([{ permission: 'post_notifications' }])
  expect(app.events('push_notification.register_device')).toHaveLength(1)
  // Unmounting and signing in again plays a restart. The phone returns the token that is already
  // stored, so no request is expected.
  await screen.unmountAsync()
  expect((await signIn(granted)).requests(register)).toEqual([])
})

// The last column counts the failure events: a 400 reports none, while a 503 and a lost connection
// report one each.
test.each([
  ['a refusal', refuse(400, { code: 'invalid' }), 0],
  ['a server error', refuse(503, {}), 1],
  ['a lost connection', loseConnection, 1],
])('%s stores nothing, and a switch of account does not start over', async (_name, answer, events) => {
  const app = await signIn(granted, answer)
  // The new key remounts `Push`, so its effects call `start` again. A request count that stays at
  // 1 shows that the attempt is remembered outside the component.
  fireEvent.press(screen.getByText(/switch/i))
  await settle()
  expect(app.requests(register)).toHaveLength(1)
  expect(app.events('push_notification.register_device_failed')).toHaveLength(events)
  expect(await getStoredPushToken()).toBeUndefined()
})

test('a registration that is answered after the sign-out stores nothing', async () => {
  let answer = (_device: object) => {}
  // Keeps the request open: `answer` becomes the promise's `resolve`, so the test decides when the
  // server replies.
  const app = await signIn(granted, () => new Promise((resolve) => (answer = resolve)))
  expect(app.requests(register)).toHaveLength(1)
  act(() => resetSessionState('signOut'))
  answer({ device: 'dev_1' })
  await settle()
  expect(await getStoredPushToken()).toBeUndefined()
})

test('a new user is registered once the last one is unregistered, or that would end the new registration', async () => {
  let finish = () => {}
  jest
    .spyOn(Expo, 'unregisterForNotificationsAsync')
    .mockReturnValueOnce(new Promise((resolve) => (finish = resolve)))
  // Not awaited yet, because the sign-in below has to happen while the unregistration is still
  // pending.
  const end = unregisterPhone()
  const app = await signIn(granted)
  expect(app.requests(register)).toEqual([])
  finish()
  await end
  await settle()
  expect(app.requests(register)).toHaveLength(1)
})

test('a phone that got no token is registered on a later return, which is no change by the user', async () => {
  const askForToken = jest.spyOn(globalThis.expo.modules.ExpoPushTokenManager, 'getDevicePushTokenAsync')
  // The first request for a token never settles, and the later ones reject.
  askForToken.mockReturnValueOnce(new Promise(() => undefined))
  askForToken.mockRejectedValue(Object.assign(new Error(), { code: 'E_REGISTRATION_FAILED' }))
  const app = await signIn(granted)
  await act(() => jest.advanceTimersByTimeAsync(60_000))
  await returnToApp()
  await returnToApp()
  // The token request hangs at the start and rejects afterwards, yet the failure is expected to be
  // reported only once.
  expect(app.events('push_notification.token_failed')).toHaveLength(1)
  askForToken.mockRestore()
  const changes = getChangeCount()
  await returnToApp()
  // The return before this one registers the phone, so this one must not send a second request.
  await returnToApp()
  expect(app.requests(register)).toHaveLength(1)
  expect(getChangeCount()).toBe(changes)
})

test('a phone that still gets the last user’s pushes is not registered until those have ended', async () => {
  const unregister = jest.spyOn(Expo, 'unregisterForNotificationsAsync')
  unregister.mockRejectedValue(new Error('No connection'))
  // The rejection leaves the last user's pushes in place, which is the state this test starts
  // from.
  await expect(unregisterPhone()).rejects.toThrow('No connection')
  const app = await signIn(granted)
  expect(app.requests(register)).toEqual([])
  // From here on unregistering can succeed, so the next return can end the old pushes first and
  // then register.
  unregister.mockRestore()
  await returnToApp()
  expect(app.requests(register)).toHaveLength(1)
})

test('a user who refused gets the explanation once, and it survives a switch of account', async () => {
  const denied: PermissionState = { status: 'denied', canAskAgain: true }
  const app = await signIn(denied)
  // The open dialog hides the rest of the screen from accessibility queries, so the button is
  // found only with hidden elements included.
  fireEvent.press(screen.getByText(/switch/i, { includeHiddenElements: true }))
  // The dialog is still there after the remount, so its visibility cannot be state of `Push`
  // itself.
  fireEvent.press(await screen.findByText('Turn on'))
  await waitFor(() => expect(app.requests(register)).toHaveLength(1))
  await screen.unmountAsync()
  await signIn(denied)
  expect(screen.queryByText('Turn on notifications')).toBeNull()
})

test('a phone that iOS allows quiet notifications is registered', async () => {
  // An earlier `signIn` may have replaced `getPermission`. This test needs the real one, which
  // reads the system's answer.
  jest.spyOn(notifications, 'getPermission').mockRestore()
  // The outer `status` looks like that of a user who was never asked. Only the `ios` part tells
  // the difference, and no permission request may follow.
  const provisional = { status: 'undetermined', canAskAgain: true, ios: { status: 3 } } as never
  jest.spyOn(Expo, 'getPermissionsAsync').mockResolvedValueOnce(provisional)
  // The argument is evaluated before `signIn` replaces `getPermission`, so the real result is what
  // the hook gets to see.
  const app = await signIn(await notifications.getPermission())
  expect(app.events('permissions.requested')).toEqual([])
  expect(app.requests(register)).toHaveLength(1)
})

test('nothing is shown once the system no longer asks', async () => {
  // Differs from the refusal above only in `canAskAgain`: with no system prompt left to lead to,
  // the explanation would be of no use.
  await signIn({ status: 'denied', canAskAgain: false })
  expect(screen.queryByText('Turn on notifications')).toBeNull()
})
