/*
 * Checks the greeting hours and the behaviour of useHomePullToRefresh under a fake clock. `open`
 * mounts the hook inside a session whose account is read from a shared variable, and `read`
 * returns the current date and the clock date as text, in that order. Tests move time with setTime
 * and then pull, sync or render again to see which of the two dates follows. Tasks with promises
 * settled by hand keep a refresh running for as long as a test needs.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { on, written } from '@/charts/time/testDates'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { recordMutation } from '@/testing/recordMutation'
import { greetingForHour, nextGreetingBoundary } from './greeting'
import { useHomePullToRefresh } from './useHomePullToRefresh'

test.each([
  [0, 'Good morning'],
  [11, 'Good morning'],
  [12, 'Good afternoon'],
  [17, 'Good afternoon'],
  [18, 'Good evening'],
  [23, 'Good evening'],
])('at %i o’clock: %s', (hour, greeting) => {
  expect(greetingForHour(hour).defaultMessage).toBe(greeting)
})

// A time exactly on a boundary gives the following one, so 12:00 leads to 18:00 and 18:00 to
// midnight. The row for 30 June also crosses into a new month.
test.each([
  ['2026-06-17 00:00', '2026-06-17 12:00'],
  ['2026-06-17 11:59', '2026-06-17 12:00'],
  ['2026-06-17 12:00', '2026-06-17 18:00'],
  ['2026-06-17 18:00', '2026-06-18 00:00'],
  ['2026-06-30 23:30', '2026-07-01 00:00'],
  // That night the clocks go back.
  ['2026-10-24 19:00', '2026-10-25 00:00'],
])('after %s the greeting changes at %s', (now, boundary) => {
  expect(written(nextGreetingBoundary(new Date(Number(on(now))), 'Europe/Madrid'))).toBe(boundary)
})

/**
 * Read by Session when it renders, so a test switches account by assigning this and calling
 * rerender.
 */
let account = 'acct_1'
const Session = ({ children }: { children: ReactNode }) => (
  <CurrentSessionProvider
    session={{ account: { token: account, timezone: 'Europe/Madrid' } } as unknown as SessionInfo}
  >
    {children}
  </CurrentSessionProvider>
)
const setTime = (text: string) => jest.setSystemTime(Number(on(text)))

function open(kind: 'current' | 'classic' = 'current') {
  const { result, rerender } = renderHook(
    () => useHomePullToRefresh(kind === 'classic' ? { kind, filter: 'one_week' } : { kind }),
    { wrapper: Session },
  )
  const read = () => [written(result.current.currentDate), written(result.current.clockDate)]
  return { result, rerender: () => rerender({}), read }
}

beforeEach(() => {
  account = 'acct_1'
  jest.useFakeTimers()
  setTime('2026-06-17 14:00')
})
afterEach(() => jest.useRealTimers())

test('two pulls are one refresh, which a failing task does not stop', async () => {
  const { result, read } = open()
  setTime('2026-06-17 14:01')
  // Replaced with the promise's resolve function when the second task starts, which lets the test
  // decide when the refresh ends.
  let finish = () => {}
  const tasks = [
    jest.fn(() => Promise.reject(new Error('offline'))),
    jest.fn(() => new Promise<void>((resolve) => (finish = resolve))),
  ]
  const pulls: Promise<void>[] = []
  // Both pulls happen before a render can take place, so the second one cannot rely on
  // `refreshing` having become true.
  act(() => void pulls.push(result.current.onRefresh(tasks), result.current.onRefresh(tasks)))
  expect(pulls[0]).toBe(pulls[1])
  expect(tasks.map(({ mock }) => mock.calls.length)).toEqual([1, 1])
  expect(result.current).toMatchObject({ refreshing: true, refreshToken: 1 })
  expect(read()).toEqual(['2026-06-17 14:01', '2026-06-17 14:01'])

  // Awaiting the pull would throw if the first task's rejection got through, so this also shows
  // that a failed task does not reject the refresh.
  await act(async () => {
    finish()
    await pulls[0]
  })
  expect(result.current.refreshing).toBe(false)
})

test('switching account ends a running refresh', async () => {
  const { result, rerender } = open()
  // The callback of the first account, kept to be called after the switch.
  const pullForOld = result.current.onRefresh
  let finish = () => {}
  act(() => void pullForOld([() => new Promise<void>((resolve) => (finish = resolve))]))
  account = 'acct_2'
  rerender()
  expect(result.current.refreshing).toBe(false)

  // This promise never settles. If the old callback ran the task, the next line would wait for it
  // until the test timed out.
  const task = jest.fn(() => new Promise<void>(() => {}))
  await act(() => pullForOld([task]))
  expect(task).not.toHaveBeenCalled()
  act(() => void result.current.onRefresh([task]))
  // Ends the first account's refresh while the second account's is running. The late finish must
  // not clear the newer `refreshing`.
  await act(async () => finish())
  expect(result.current.refreshing).toBe(true)
})

test('the current date advances on a new day and on a return', () => {
  setTime('2026-06-17 23:50')
  const { result, read } = open()
  const sync = (time: string, isReturn = false) => {
    setTime(time)
    act(() => result.current.syncCurrentDate({ isReturn }))
    return read()
  }
  expect(sync('2026-06-17 23:54', true)).toEqual(['2026-06-17 23:54', '2026-06-17 23:54'])
  // Four minutes after home opened, a return moved both dates to 23:54. A plain sync on the same
  // day moves only the clock date, and midnight then moves both.
  expect(sync('2026-06-17 23:59')).toEqual(['2026-06-17 23:54', '2026-06-17 23:59'])
  expect(sync('2026-06-18 00:00')).toEqual(['2026-06-18 00:00', '2026-06-18 00:00'])
})

test('just after home has opened, the current date advances only on the first return after a change', () => {
  const { result } = open()
  const returnLater = () => {
    // Advancing the fake timers by 2000 ms also moves the system time, so the three calls happen
    // 2, 4 and 6 seconds after opening.
    jest.advanceTimersByTime(2000)
    act(() => result.current.syncCurrentDate({ isReturn: true }))
    return Number(result.current.currentDate) - Number(on('2026-06-17 14:00'))
  }
  const opened = returnLater()
  recordMutation()
  // The first return changes nothing. After the mutation, the return at 4 seconds advances the
  // date to 4000, and the one at 6 seconds leaves it there because nothing has changed since.
  expect([opened, returnLater(), returnLater()]).toEqual([0, 4000, 4000])
})

test.each([
  ['current', '2026-06-17 14:00'],
  ['classic', '2026-06-17 14:06'],
] as const)('a render six minutes later leaves the %s kind at %s', (kind, time) => {
  // No sync or refresh happens in this test, so the render alone is what moves the classic kind's
  // dates.
  const { rerender, read } = open(kind)
  setTime('2026-06-17 14:06')
  rerender()
  expect(read()).toEqual([time, time])
})
