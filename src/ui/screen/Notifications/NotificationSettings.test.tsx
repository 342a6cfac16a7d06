/*
 * Runs the notification settings against a fake server and a mocked phone permission, with timers
 * moved by hand. Most tests open the screen with one usable switch, "Disputes", flip it, let the
 * half-second wait pass and then look at the save requests and at the switch itself. `hold` keeps
 * save responses back so that a test can decide their order and result. Two tests mount the
 * merchant tab directly, because they need the Apollo client or two accounts side by side.
 */
import { useApolloClient } from '@apollo/client/react'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { notifications } from '@/platform/notifications'
import type { PermissionState } from '@/platform/notifications.types'
import { resetSessionState } from '@/session/provider/sessionResets'
import { clearAllUserStorages } from '@/storage/createUserStorage'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { refuse, Refusal, type TestRequest } from '@wisp/data/testing'
import { MerchantNotificationTab } from './preferences/MerchantNotificationTab'

jest.mock('@/transport/http/getLsid', () => ({ getLsid: async () => null }))

const load = 'GET /ajax/communication_preferences_v2'
const save = 'POST /ajax/settings/emails_v2'
const register = 'POST /ajax/user_devices/:apns_token'
const granted: PermissionState = { status: 'granted', canAskAgain: true }

/**
 * The defaults describe a switch that is available and off. SMS is on and email is off, so a save
 * that mixed up the channels would be noticed.
 */
const row = (title: string, mobile_push_enabled = false, mobile_push_available = true) => ({
  id: title,
  title,
  communication_preference_row: title.toLowerCase(),
  mobile_push_available,
  mobile_push_enabled,
  sms_available: true,
  sms_enabled: true,
  email_available: true,
  email_enabled: false,
})
/**
 * Only "Disputes" is a usable row. "Statement" has no push channel, one title is empty and one
 * section has null for its rows, so each load also exercises the filtering.
 */
const preferences = (isOn = false) => ({
  data: [
    { parent_section: 'Payments', rows: [row('Disputes', isOn)] },
    { parent_section: 'Reports', rows: [row('Statement', false, false), row('')] },
    { parent_section: 'Malformed', rows: null },
  ],
})
const answers = { [load]: preferences(), [save]: {}, [register]: { device: 'dev_1' } }

/**
 * Wrapped in `act` so that state updates caused by the timers and promises are rendered before the
 * next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const isOn = () => screen.getByLabelText('Disputes').props.on as boolean
/**
 * Sends the opposite of what the switch shows now, so an odd number of flips from off ends at on.
 */
const flip = () => fireEvent(screen.getByLabelText('Disputes'), 'valueChange', !isOn())
const sentValues = (requests: TestRequest[]) =>
  requests.map(
    ({ input }) =>
      (input['communication_preferences'] as [{ mobile_push_enabled: boolean }])[0].mobile_push_enabled,
  )

/**
 * The permission must be mocked before rendering, since the screen reads it on focus. A test's own
 * answers are spread last and win over the shared ones.
 */
function open(permission: PermissionState, options: ScreenOptions = {}) {
  jest.spyOn(notifications, 'getPermission').mockResolvedValue(permission)
  return renderScreen('/settings/notificationSettings', {
    ...options,
    answers: { ...answers, ...options.answers },
  })
}

async function openSwitches(more: object = {}) {
  const app = await open(granted, { answers: { ...more } })
  await screen.findByLabelText('Disputes')
  return app
}

/** A response that the test gives by hand. */
function hold() {
  // First in, first out: `release` settles the oldest request still waiting, and does nothing but
  // pass the time when there is none.
  const waiting: ((isAccepted: boolean) => void)[] = []
  const answer = () =>
    new Promise((resolve, reject) =>
      waiting.push((isAccepted) =>
        isAccepted ? resolve({}) : reject(new Refusal(400, { code: 'refused' })),
      ),
    )
  const release = async (isAccepted: boolean) => {
    waiting.shift()?.(isAccepted)
    await pass(10)
  }
  return { answer, release }
}

// Session state and user storage outlive a rendered screen, so without this reset one test's
// values could reach the next.
beforeEach(async () => {
  for (const level of ['debug', 'warn'] as const) jest.spyOn(console, level).mockImplementation()
  resetSessionState('signOut')
  await clearAllUserStorages()
})

test('quiet notifications do not keep the full permission from being offered', async () => {
  await open({ ...granted, isQuiet: true })
  expect(await screen.findByText('Enable Notifications')).toBeTruthy()
})

test('granting the permission here shows the switches and registers the phone at once', async () => {
  const app = await open({ status: 'denied', canAskAgain: true }, { user: { roles: ['urole_cardholder'] } })
  await screen.findByText(/updates on your card activity/)
  jest.spyOn(notifications, 'requestPermission').mockResolvedValue(granted)
  // The screen reads the permission again after asking for it. If this mock still said "denied",
  // the prompt would stay.
  jest.spyOn(notifications, 'getPermission').mockResolvedValue(granted)
  fireEvent.press(screen.getByText('Enable Notifications'))
  await screen.findByLabelText('Disputes')
  await waitFor(() => expect(app.requests(register)).toHaveLength(1))
  // Neither row under "Reports" can be shown, so its heading must be missing too.
  expect(screen.queryByText('Reports')).toBeNull()
  expect(app.events('notification_settings.viewed')).toHaveLength(1)
})

test('a burst of flips sends the last value with the other channels as they are now, and leaving sends at once', async () => {
  const app = await openSwitches()
  // Meanwhile, on the web.
  const disputes = { ...row('Disputes'), sms_enabled: false, email_enabled: true }
  app.serve({ [load]: { data: [{ parent_section: 'Payments', rows: [disputes] }] } })
  flip()
  await pass(400)
  flip()
  // The second flip restarts the wait: 899 ms after the first flip, but only 499 ms after the
  // second, nothing may have been sent. The next 10 ms cross the limit of 500.
  await pass(499)
  expect(app.requests(save)).toEqual([])
  await pass(10)
  // Two flips bring push back to false, while SMS and email carry the values changed on the web,
  // not those the screen loaded at the start.
  const change = { id: 'Disputes', mobile_push_enabled: false, sms_enabled: false, email_enabled: true }
  expect(app.requests(save)).toMatchObject([{ input: { communication_preferences: [change] } }])
  expect(app.events('notification_setting.toggled')).toMatchObject([
    { merchant_id: 'acct_test', name: 'disputes', section_name: 'Payments', enabled: true },
    { enabled: false },
  ])

  flip()
  // No wait precedes the unmount, so the pending value has to go out because of the unmount
  // itself; 10 ms would be too short for the timer.
  await screen.unmountAsync()
  await pass(10)
  expect(sentValues(app.requests(save))).toEqual([false, true])
})

test('requests for one switch go in turn; a failure wipes no newer flip, and falls back to the saved value', async () => {
  const { answer, release } = hold()
  const app = await openSwitches({ [save]: answer })
  // The flips ask for true, false and true, each after its own full wait. Only the first request
  // is out, as its response is still held.
  for (let count = 0; count < 3; count += 1) {
    flip()
    await pass(510)
  }
  expect(sentValues(app.requests(save))).toEqual([true])
  // The first save is refused, yet the switch stays on, because the third flip is newer than the
  // failed one.
  await release(false)
  expect(isOn()).toBe(true)
  await release(true)
  await release(true)

  flip()
  await pass(510)
  expect(isOn()).toBe(false)
  // The server loaded this switch as off, but the last accepted save was on. Falling back to on
  // shows that accepted saves, not the first load, are what a failure returns to.
  await release(false)
  expect(isOn()).toBe(true)
})

test('nothing is sent when the other channels cannot be read', async () => {
  const app = await openSwitches({})
  // The switches are already on screen; only the fresh read made before a save fails. The flip is
  // then undone as well as not sent.
  app.serve({ [load]: refuse(500, {}) })
  flip()
  await pass(600)
  expect(app.requests(save)).toEqual([])
  expect(isOn()).toBe(false)
})

test.each([
  ['accountSwitch', 1],
  ['signOut', 0],
] as const)('after the %s, a flip whose other channels are being read is sent: %i', async (change, count) => {
  // The Apollo client can be reached only through a hook, so `Caches` renders nothing and passes
  // its `clearStore` out to the test.
  let clear: () => Promise<unknown> = async () => {}
  function Caches() {
    const client = useApolloClient()
    clear = () => client.clearStore()
    return null
  }
  const page = (
    <>
      <MerchantNotificationTab accountId="acct_test" />
      <Caches />
    </>
  )
  const app = await renderScreen(page, { answers })
  await screen.findByLabelText('Disputes')
  // This read never finishes by itself, which keeps the flip stuck between its wait and its save
  // when the session changes.
  app.serve({ [load]: () => new Promise(() => {}) })
  flip()
  await pass(510)
  // Served before the reset, so that a read started from then on can finish. Whether a save
  // follows then depends on the kind of session change alone.
  app.serve({ [load]: preferences() })
  await act(async () => {
    resetSessionState(change)
    await clear()
  })
  await pass(100)
  expect(app.requests(save)).toHaveLength(count)
})

test('a request that is still queued at the sign-out is not sent', async () => {
  const { answer, release } = hold()
  const app = await openSwitches({ [save]: answer })
  for (let count = 0; count < 2; count += 1) {
    flip()
    await pass(510)
  }
  // The first save is held and the second flip waits behind it. Releasing the first afterwards
  // would let the second go, unless the sign-out had dropped it.
  act(() => resetSessionState('signOut'))
  await release(true)
  expect(app.requests(save)).toHaveLength(1)
})

test('a refresh replaces what was saved before it, but not a flip made meanwhile', async () => {
  const app = await openSwitches({})
  // The refresh always answers off, one second later. The first one starts before the flip and
  // must not undo it; the second starts after the save and may.
  app.serve({ [load]: () => new Promise((resolve) => setTimeout(resolve, 1000, preferences())) })
  await app.pullToRefresh()
  flip()
  await pass(1100)
  expect(isOn()).toBe(true)
  await app.pullToRefresh()
  await pass(1100)
  expect(isOn()).toBe(false)
})

test('a failed load offers to try again, and a failed refresh keeps the switches', async () => {
  const app = await open(granted, { answers: { [load]: refuse(500, {}) } })
  await screen.findByText('Unable to load notification preferences')
  // Loaded as on, so the last check tells kept values apart from a reset to off.
  app.serve({ [load]: preferences(true) })
  fireEvent.press(screen.getByText('Try again'))
  await screen.findByLabelText('Disputes')
  app.serve({ [load]: refuse(500, {}) })
  await app.pullToRefresh()
  await pass(1000)
  expect(isOn()).toBe(true)
})

test('two businesses with the same row ids keep their own values', async () => {
  // Recognizes the account by the request's headers, for loading as well as saving. The catering
  // account loads as on and the other as off, though their row ids are equal.
  const isCatering = ({ headers }: TestRequest) => Object.values(headers).includes('acct_catering')
  const pages = (
    <>
      <MerchantNotificationTab accountId="acct_test" />
      <MerchantNotificationTab accountId="acct_catering" />
    </>
  )
  const app = await renderScreen(pages, {
    answers: { ...answers, [load]: (request: TestRequest) => preferences(isCatering(request)) },
  })
  await pass(100)
  const switches = screen.getAllByLabelText('Disputes')
  expect(switches.map(({ props }) => props.on)).toEqual([false, true])
  fireEvent(switches[1]!, 'valueChange', false)
  await pass(510)
  expect(app.requests(save).map(isCatering)).toEqual([true])
})
