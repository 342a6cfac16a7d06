/*
 * Checks that `AsyncQueue` never overlaps operations, isolates a failure, and cancels just what
 * has not started.
 */
import { AsyncQueueCancelledError } from '../readerErrors'
import { AsyncQueue } from './AsyncQueue'

/**
 * `setImmediate` fires after the pending promise callbacks, so queued work has had its chance to
 * run.
 */
const flush = () => new Promise(setImmediate)

test('operations run one after another, and a failure reaches only its own caller', async () => {
  const queue = new AsyncQueue()
  const running: string[] = []
  let most = 0
  const operation =
    (name: string, fails = false) =>
    async () => {
      running.push(name)
      // Records the highest overlap; the `flush` below keeps an operation open long enough for
      // another to intrude.
      most = Math.max(most, running.length)
      await flush()
      running.splice(running.indexOf(name), 1)
      if (fails) throw new Error(name)
      return name
    }
  const outcomes = [
    queue.append(operation('a')),
    queue.append(operation('b', true)),
    queue.append(operation('c')),
  ]
  // The first `append` starts its operation synchronously, before anything is awaited.
  expect(running).toEqual(['a'])
  expect(await Promise.allSettled(outcomes)).toMatchObject([
    { value: 'a' },
    { reason: { message: 'b' } },
    { value: 'c' },
  ])
  expect(most).toBe(1)
})

test('clearing cancels the waiting operations and lets the running one end', async () => {
  const queue = new AsyncQueue()
  const never = jest.fn()
  const outcomes = [queue.append(async () => 'charged'), queue.append(never), queue.append(never)]
  // The first operation is already running here, so clearing finds just the two `never` entries.
  queue.clearQueue()
  const [charged, ...cancelled] = await Promise.allSettled(outcomes)
  expect(charged).toMatchObject({ value: 'charged' })
  for (const each of cancelled) expect(each).toMatchObject({ reason: expect.any(AsyncQueueCancelledError) })
  await flush()
  expect(never).not.toHaveBeenCalled()
  expect(queue.hasPendingOperations).toBe(false)
})
