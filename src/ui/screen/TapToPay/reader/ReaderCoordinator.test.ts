/*
 * Checks how `ReaderCoordinator` shares, supersedes and orders connection attempts when the scope
 * changes. `setUp` joins a real queue and coordinator to a fake SDK, and the fake writes
 * connections and disconnections into one log. The tests compare that log to prove the order, and
 * control timing by holding an attempt open or by letting pending promises run.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { SdkReader } from '@/platform/readerSdk.types'
import { AsyncQueueCancelledError, TapToPayConnectionSupersededError } from '../readerErrors'
import { AsyncQueue } from './AsyncQueue'
import { type AttemptGuard, ReaderCoordinator } from './ReaderCoordinator'

/**
 * For an attempt dropped before it starts: the outcome resolves with this error. One overtaken
 * while running rejects instead.
 */
const superseded = { error: expect.any(TapToPayConnectionSupersededError) }

/** Records what the reader does, in order. */
function setUp() {
  const log: string[] = []
  // The phone has one reader, which may come as the same object for every connection.
  const reader: SdkReader = {}
  // A single mutable object, so the coordinator sees a changed `connectedReader` at once, without
  // a render.
  const sdk = {
    connectedReader: null as SdkReader | null,
    disconnectReader: jest.fn(async () => {
      log.push('disconnected')
      sdk.connectedReader = null
    }),
  }
  const queue = new AsyncQueue()
  const dispatch = jest.fn()
  const coordinator = new ReaderCoordinator('baker:live', queue, {
    getSdk: () => sdk,
    dispatch,
    setReaderScope: () => undefined,
  })
  const connect = async ({ scopeKey, assertCurrent }: AttemptGuard) => {
    // As a real attempt must, it checks the guard after waiting and before it connects, so an
    // outdated one leaves no "connected" entry.
    assertCurrent()
    log.push(`connected ${scopeKey}`)
    sdk.connectedReader = reader
    return {}
  }
  /** An attempt that waits for `finish` before it connects. */
  const connectLater = () => {
    let finish = () => undefined as void
    const wait = new Promise<void>((resolve) => (finish = resolve))
    const attempt = jest.fn(async (guard: AttemptGuard) => {
      await wait
      return connect(guard)
    })
    return { attempt, finish }
  }
  return { log, sdk, queue, dispatch, coordinator, connect, connectLater }
}

beforeEach(() => jest.spyOn(AppLogger, 'warn').mockImplementation())

test('callers share one attempt, and a connected reader needs none', async () => {
  const { coordinator, connectLater, log } = setUp()
  const first = connectLater()
  const other = jest.fn()
  // Both calls happen before the attempt finishes, so the second gets the first's promise. The
  // later call finds a connected reader of the same scope and returns at once.
  const outcomes = [coordinator.runConnection(first.attempt), coordinator.runConnection(other)]
  first.finish()
  expect(await Promise.all(outcomes)).toEqual([{}, {}])
  expect(await coordinator.runConnection(other)).toEqual({})
  expect(other).not.toHaveBeenCalled()
  expect(log).toEqual(['connected baker:live'])
})

test('after a switch, the old attempt is superseded and the new one waits for it', async () => {
  const { coordinator, connect, connectLater, log } = setUp()
  const old = connectLater()
  const oldOutcome = coordinator.runConnection(old.attempt)
  // Two promise turns are needed: one starts `run`, the next passes `releaseOtherReader` and calls
  // the attempt. A switch before that would skip the attempt, and the outcome would resolve
  // instead of reject.
  await Promise.resolve()
  await Promise.resolve()
  coordinator.enterScope('caterer:live')
  const newOutcome = coordinator.runConnection(connect)
  await new Promise(setImmediate)
  // Still empty although the new attempt was requested: it is chained behind the old one, which is
  // held open.
  expect(log).toEqual([])
  old.finish()
  await expect(oldOutcome).rejects.toThrow(TapToPayConnectionSupersededError)
  expect(await newOutcome).toEqual({})
  // The old attempt fails its guard before connecting, and the cleanup in `run` then disconnects
  // before the new attempt may begin.
  expect(log).toEqual(['disconnected', 'connected caterer:live'])
})

test('an attempt whose scope is left before it starts is never made', async () => {
  const { coordinator, connectLater } = setUp()
  const { attempt } = connectLater()
  const outcome = coordinator.runConnection(attempt)
  // The switch comes in the same synchronous turn, before `run` has had a chance to start.
  coordinator.enterScope('baker:test')
  expect(await outcome).toEqual(superseded)
  expect(attempt).not.toHaveBeenCalled()
})

test('a switch cancels waiting charges and disconnects the reader', async () => {
  const { coordinator, connect, queue, dispatch, log } = setUp()
  await coordinator.runConnection(connect)
  const running = queue.append(async () => 'paid')
  const waiting = queue.append(jest.fn())
  coordinator.enterScope('caterer:live')
  await expect(waiting).rejects.toThrow(AsyncQueueCancelledError)
  expect(await running).toBe('paid')
  expect(log).toEqual(['connected baker:live', 'disconnected'])
  expect(dispatch).toHaveBeenCalledWith({ type: 'RESET_READER_STATE' })
})

test('a reader that another account left connected is disconnected before this one connects', async () => {
  const { coordinator, connect, sdk, dispatch, log } = setUp()
  await coordinator.runConnection(connect)
  // Two failures: one for the disconnection that the switch triggers, one for the retry before the
  // next attempt.
  sdk.disconnectReader.mockRejectedValueOnce(new Error('Busy')).mockRejectedValueOnce(new Error('Busy'))
  coordinator.enterScope('caterer:live')
  // Lets the first disconnection settle. While it is pending, a further call would share its
  // promise and leave the second failure unused.
  await new Promise(setImmediate)

  expect(await coordinator.runConnection(connect)).toEqual({ error: { message: 'Busy' } })
  expect(dispatch).toHaveBeenLastCalledWith({ type: 'CONNECT_FAILED', message: 'Busy', code: undefined })
  await new Promise(setImmediate)
  expect(await coordinator.runConnection(connect)).toEqual({})
  coordinator.enterScope('baker:live')
  // The last entry shows that a reconnected reader is recognised although it is the same object
  // that was disconnected before.
  expect(log).toEqual(['connected baker:live', 'disconnected', 'connected caterer:live', 'disconnected'])
})
