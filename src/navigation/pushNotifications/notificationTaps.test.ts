/*
 * Runs the notification tap code against a simulated phone, whose last response and stored id live
 * in `mockPhone`. `launch` reloads the modules to stand for a new process while that object
 * carries over, which separates what is remembered in memory from what is remembered in storage.
 * The scenarios set a tap, run the cold-start check, the shell's listener or both, and compare the
 * links dispatched and the events tracked. The closing table tests the extraction of link data
 * without a launch.
 */
import type { NotificationResponse, PhoneNotification } from '@/platform/notifications.types'
import type { ParsedDeepLink } from '../deepLinks/ParsedDeepLink'
import { extractNotificationData } from './notificationLinks'

/**
 * The name has to start with `mock`: Jest hoists the `jest.mock` calls, and lets their factories
 * use outer variables only under such names.
 */
const mockPhone = { last: null as NotificationResponse | null, storedId: '' }
jest.mock('@/platform/notifications', () => ({
  notifications: {
    getLastResponse: () => mockPhone.last,
    clearLastResponse: () => (mockPhone.last = null),
    // Never calls its listener, so a tap reaches the code only through `getLastResponse`.
    onResponse: () => () => undefined,
  },
}))
jest.mock('@/storage/pushStorages', () => ({
  handledColdStartNotificationStorage: {
    read: async () => mockPhone.storedId,
    update: async (id: string) => (mockPhone.storedId = id),
  },
}))
jest.mock('@/analytics/trackAnalyticsEvent', () => ({ trackAnalyticsEvent: async () => true }))
jest.mock('./notificationLog', () => ({ appendNotificationLogEntry: jest.fn(), buildLogPayload: jest.fn() }))

const logs = (['info', 'debug'] as const).map((level) => jest.spyOn(console, level).mockImplementation())
// `last` is not reset, so a test that launches the app sets its own tap.
beforeEach(() => (mockPhone.storedId = ''))

const tap = (data: object, isPlainTap = true) =>
  (mockPhone.last = { notification: { id: 'n1', data }, isPlainTap })

/** A new process: fresh modules, and the same phone. */
function launch() {
  // The requires have to follow this reset and share one registry, or the `dispatch` spied on
  // would not be the one that the listener calls.
  jest.resetModules()
  const opened: ParsedDeepLink[] = []
  const track = jest.fn()
  const store =
    require('../deepLinks/deepLinkIntentStore') as typeof import('../deepLinks/deepLinkIntentStore')
  jest.spyOn(store, 'dispatch').mockImplementation(({ link }) => void opened.push(link))
  const { setupNotificationTapListener } =
    require('./notificationListeners') as typeof import('./notificationListeners')
  return {
    ...(require('./checkColdStartNotification') as typeof import('./checkColdStartNotification')),
    mountShell: () => setupNotificationTapListener(track),
    opened,
    track,
  }
}

test('the tap that launched the app opens once, however often the phone reports it', async () => {
  const data = { url: '/acct_A/payouts/po_1', account: 'acct_B' }
  const first = launch()
  tap(data)
  await first.checkColdStartNotification()
  expect(mockPhone.last).toBeNull()
  // The phone reports `n1` again although its last response was cleared.
  tap(data)
  first.mountShell()
  expect(first.opened).toMatchObject([{ kind: 'notification', targetAccountToken: 'acct_B' }])

  const restarted = launch()
  await restarted.checkColdStartNotification()
  // The modules are new, so the id in storage is what shows that `n1` was handled.
  tap(data)
  restarted.mountShell()
  expect(restarted.opened).toEqual([])
})

test('a tap from before the sign-in opens when the shell mounts, and its token is not logged', () => {
  const app = launch()
  tap({ url: '/confirm_email?t=secret', account: '' })
  app.mountShell()
  // A second mount must neither open the link nor track it again.
  app.mountShell()
  expect(app.opened).toMatchObject([{ targetAccountToken: null }])
  expect(app.track.mock.calls).toEqual([
    ['push_notification.open', { url: '/confirm_email', path: 'confirm_email' }],
  ])
  expect(JSON.stringify(logs.map(({ mock }) => mock.calls))).not.toContain('secret')
})

test('a launch by a notification without a link is left to the shell, which only records it', async () => {
  const app = launch()
  tap({})
  await app.checkColdStartNotification()
  expect(app.wasColdStartNotificationHandled()).toBe(false)
  app.mountShell()
  expect([app.opened, app.track.mock.calls.length]).toEqual([[], 1])
})

test("a notification's action button opens nothing", () => {
  const app = launch()
  tap({ url: '/payments' }, false)
  app.mountShell()
  expect(app.opened).toEqual([])
})

// A filled `triggerPayload` URL wins over `data` and extra keys are dropped; an empty one falls
// back to `data`; a URL that is no string discards the account too.
test.each<[Partial<PhoneNotification>, object]>([
  [{ triggerPayload: { url: '/a', more: 1 }, data: { url: '/b' } }, { url: '/a' }],
  [{ triggerPayload: { url: '' }, data: { url: '/b' } }, { url: '/b' }],
  [{ data: { url: 5, account: 'acct_A' } }, {}],
])('the link data of %j', (notification, expected) => {
  expect(extractNotificationData({ id: 'n1', ...notification })).toEqual(expected)
})
