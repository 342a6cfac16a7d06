import type { NetworkState } from 'expo-network'

type Form = Record<string, string>

const mockSent: Form[] = []
let mockAnswer: (event: Form) => number
/** Simulates a server that accepts a request and never responds. */
const mockSilence = -1
let mockState: NetworkState
let mockListener: (state: NetworkState) => void

jest.unmock('./eventQueue')
jest.mock('@/platform/network', () => ({
  networkFetch: async (_url: string, { body, signal }: { body: string; signal: AbortSignal }) => {
    const event = Object.fromEntries(new URLSearchParams(body))
    mockSent.push(event)
    const status = mockAnswer(event)
    if (status === mockSilence)
      await new Promise((_resolve, reject) => signal.addEventListener('abort', reject))
    return { status }
  },
}))
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => mockState,
  addNetworkStateListener: (listener: typeof mockListener) => {
    mockListener = listener
  },
}))

const load = <Module extends object>(path: string) => jest.requireActual<Module>(path)

/** Simulates a fresh launch with `stored` events left over from an earlier run. */
async function startApp(stored: string[] = []) {
  jest.resetModules()
  const storage = load<typeof import('@react-native-async-storage/async-storage').default>(
    '@react-native-async-storage/async-storage/jest/async-storage-mock',
  )
  jest.doMock('@react-native-async-storage/async-storage', () => storage)
  const events = stored.map((name) => ({
    session_id: 's',
    codegen_version: '1',
    event_id: name,
    created: 1,
    event_name: name,
    event_metadata: '{}',
  }))
  if (stored.length > 0) await storage.setItem('analytics_events', JSON.stringify(events))
  const { AppLogger } = load<typeof import('@/observability/AppLogger')>('@/observability/AppLogger')
  return {
    track: load<typeof import('./trackAnalyticsEvent')>('./trackAnalyticsEvent').trackAnalyticsEvent,
    sendBatch:
      load<typeof import('./sendPendingEventsBatch')>('./sendPendingEventsBatch').sendPendingEventsBatch,
    signOut: load<typeof import('@/storage/createUserStorage')>('@/storage/createUserStorage')
      .clearAllUserStorages,
    storedNames: async () => {
      const text = await storage.getItem('analytics_events')
      return text === null ? null : (JSON.parse(text) as Form[]).map((event) => event['event_name'])
    },
    warn: jest.spyOn(AppLogger, 'warn').mockImplementation(),
    error: jest.spyOn(AppLogger, 'error').mockImplementation(),
  }
}

const online: NetworkState = { isConnected: true, isInternetReachable: true }
const offline: NetworkState = { isConnected: false, isInternetReachable: false }
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)
const sentNames = () => mockSent.map((event) => event['event_name'])

beforeEach(() => {
  jest.useFakeTimers()
  mockSent.length = 0
  mockAnswer = () => 200
  mockState = online
})
afterEach(() => jest.useRealTimers())

test('an event tracked offline is stored and sent on reconnect', async () => {
  mockState = offline
  const app = await startApp()
  expect(await app.track('opened', { screen: 'home' })).toBe(false)
  await pass(0)
  expect([sentNames(), await app.storedNames()]).toEqual([[], ['opened']])

  mockState = online
  mockListener(online)
  await pass(0)
  expect(mockSent).toMatchObject([
    { event_name: 'opened', screen: 'home', event_metadata: '{"screen":"home"}' },
  ])
  expect(await app.storedNames()).toBeNull()
})

test('events tracked in the same tick are all stored', async () => {
  mockState = offline
  const app = await startApp()
  await Promise.all(['opened', 'shown', 'pressed'].map((name) => app.track(name)))
  expect(await app.storedNames()).toEqual(['opened', 'shown', 'pressed'])
})

test('an event that a busy server keeps refusing is tried four times, then dropped', async () => {
  mockAnswer = () => 503
  const app = await startApp()
  expect(await app.track('opened')).toBe(false)
  const attempts = []
  for (const wait of [999, 1, 1999, 1, 3999, 1, 60_000]) {
    await pass(wait)
    attempts.push(mockSent.length)
  }
  expect(attempts).toEqual([1, 2, 2, 3, 3, 4, 4])
  expect(await app.storedNames()).toBeNull()
  expect(app.warn.mock.calls).toEqual([
    [
      'Analytics: Failed to send event after 3 retries',
      { event_name: 'opened', schema_version: '5053a518', response_status: 503 },
    ],
  ])
})

test('a request that gets no response times out and is retried', async () => {
  mockAnswer = () => mockSilence
  const app = await startApp()
  void app.track('opened')
  await pass(30_000)
  mockAnswer = () => 200
  await pass(1000)
  expect([sentNames(), await app.storedNames()]).toEqual([['opened', 'opened'], null])
})

test('an event rejected with 400 is dropped without a retry', async () => {
  mockAnswer = () => 400
  const app = await startApp()
  expect(await app.track('opened')).toBe(false)
  await pass(60_000)
  expect([mockSent.length, await app.storedNames()]).toEqual([1, null])
  expect(app.error).toHaveBeenCalledWith(
    'Analytics: Bad request',
    expect.objectContaining({ response_status: 400 }),
  )
})

test('after a sign-out nothing of the old user is stored or sent again', async () => {
  mockAnswer = () => 503
  const app = await startApp(['earlier'])
  await app.track('old')
  await app.signOut()
  mockAnswer = () => 200
  expect(await app.track('new')).toBe(true)
  await pass(60_000)
  expect(new Set(sentNames())).toEqual(new Set(['earlier', 'old', 'new']))
  expect(mockSent).toHaveLength(3)
  expect(await app.storedNames()).toBeNull()
})

test('a sign-out while the stored events load leaves none of them behind', async () => {
  mockState = offline
  const app = await startApp(['earlier'])
  const tracking = app.track('old')
  await Promise.all([app.signOut(), tracking])
  await app.track('new')
  expect(await app.storedNames()).toEqual(['new'])
})

test('storage keeps the newest 200 events', async () => {
  mockState = offline
  const app = await startApp(Array.from({ length: 200 }, (_, index) => `event ${index}`))
  await app.track('newest')
  const stored = await app.storedNames()
  expect([stored?.length, stored?.[0], stored?.at(-1)]).toEqual([200, 'event 1', 'newest'])
  expect(app.warn).toHaveBeenCalledWith(
    '[Analytics] Event storage limit exceeded (201 > 200), dropping 1 oldest events',
  )
})

test('the background run sends ten at a time, keeps what failed and what was tracked meanwhile', async () => {
  const names = Array.from({ length: 25 }, (_, index) => `event ${index}`)
  const failing = names.slice(10, 20)
  mockAnswer = ({ event_name: name = '' }) => (failing.includes(name) ? 503 : name === 'event 3' ? 404 : 200)
  const app = await startApp(names)
  const batch = app.sendBatch()
  mockState = offline
  await app.track('meanwhile')
  expect(await batch).toEqual({ sentCount: 15, failedCount: 10 })
  expect(await app.storedNames()).toEqual([...failing, 'meanwhile'])
  expect(new Set(sentNames()).size).toBe(mockSent.length)
})
