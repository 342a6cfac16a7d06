/*
 * Tests the background task without an operating system: `backgroundTasks` and the batch sender
 * are mocked, and the callback handed to `define` is taken from the mock and called directly. The
 * registration tests steer `AppState` and the mocked answers. The last test covers how thrown
 * values become errors.
 */
import { AppState } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import { backgroundTasks } from '@/platform/backgroundTasks'
import { sendPendingEventsBatch } from './sendPendingEventsBatch'
import { toError } from './toError'

jest.mock('@/platform/backgroundTasks', () => ({
  backgroundTasks: { define: jest.fn(), isRegistered: jest.fn(), register: jest.fn(), runNow: jest.fn() },
}))
jest.mock('./sendPendingEventsBatch')

/**
 * Loads the real module, while its imports stay mocked. Loading it calls `define`, which the next
 * line depends on.
 */
const { registerAnalyticsBackgroundTask } =
  jest.requireActual<typeof import('./backgroundFlush')>('./backgroundFlush')
/**
 * The second argument of `define` is the task's callback. The fallback to an empty list makes it
 * possibly undefined for the type checker, hence `runTask?.()` below.
 */
const [, runTask] = jest.mocked(backgroundTasks.define).mock.calls[0] ?? []
jest.spyOn(AppLogger, 'log').mockImplementation()
const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()

test('the task is registered once, and only on a foreground launch', async () => {
  AppState.currentState = 'background'
  await registerAnalyticsBackgroundTask()
  // The launch state is checked before anything else, so a background launch does not even ask.
  expect(backgroundTasks.isRegistered).not.toHaveBeenCalled()

  AppState.currentState = 'active'
  // The first active launch finds no task and registers it; the second finds it and must not
  // register again.
  jest.mocked(backgroundTasks.isRegistered).mockResolvedValueOnce(false).mockResolvedValueOnce(true)
  await registerAnalyticsBackgroundTask()
  await registerAnalyticsBackgroundTask()
  expect(jest.mocked(backgroundTasks.register).mock.calls).toEqual([['send-pending-analytics', 720]])
})

test('a run succeeds also when events failed, and fails when it takes longer than three minutes', async () => {
  // Must precede the runs, so that the time limit is set on the fake clock.
  jest.useFakeTimers()
  jest.mocked(sendPendingEventsBatch).mockResolvedValueOnce({ sentCount: 0, failedCount: 2 })
  expect(await runTask?.()).toBe(true)

  // This batch never settles, so only the time limit can end the run.
  jest.mocked(sendPendingEventsBatch).mockReturnValueOnce(new Promise(() => undefined))
  const run = runTask?.()
  // Advances exactly to the limit of three minutes. The async form also lets pending promises
  // proceed, which the run needs to reach its end.
  await jest.advanceTimersByTimeAsync(180_000)
  expect(await run).toBe(false)
  expect(warn).toHaveBeenCalledWith('[Analytics Background] Task failed:', new Error('Timeout'))
})

test.each([
  [{ code: 7 }, 'Caught non-Error (Object): {"code":7}'],
  ['late', 'Caught non-Error (String): "late"'],
  [null, 'Caught non-Error (null)'],
  [undefined, 'Caught non-Error (undefined)'],
])('a thrown %p becomes the error %s', (thrown, message) => {
  expect(toError(thrown).message).toBe(message)
})
