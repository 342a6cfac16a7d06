/*
 * Tests when SignInPreload switches preloading on and off and when it releases the shared web
 * view. Fake timers drive the delays, and a captured listener stands in for the system's app state
 * changes.
 */
import { AppState, type AppStateStatus } from 'react-native'
import { runAfterInteractions } from '@/platform/interactions'
import { releaseSharedWebView } from '@/platform/releaseSharedWebView'
import { SignInPreload } from './SignInPreload'

// Runs the callback on a zero timer, so it can still be cancelled and adds nothing to the 100 ms
// preload delay.
jest.mock('@/platform/interactions', () => ({
  runAfterInteractions: jest.fn((run: () => void) => {
    const timer = setTimeout(run)
    return () => clearTimeout(timer)
  }),
}))
jest.mock('@/platform/releaseSharedWebView', () => ({ releaseSharedWebView: jest.fn() }))

let isPreloading: boolean
let preload: SignInPreload
let stopWatching: () => void
let tellAppState: (state: AppStateStatus) => void

/**
 * Moves the clock on, then reads the flag, so the order of calls within one expect matters.
 */
const after = (time: number) => {
  jest.advanceTimersByTime(time)
  return isPreloading
}

beforeEach(() => {
  jest.useFakeTimers()
  // Clears recorded calls but keeps the mock implementations, so call counts start at zero in each
  // test.
  jest.clearAllMocks()
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    tellAppState = listener
    return { remove: () => undefined } as never
  })
  isPreloading = false
  preload = new SignInPreload((value) => (isPreloading = value))
  // Must follow the spy above, because watch registers the listener that tellAppState captures.
  stopWatching = preload.watch()
})
afterEach(() => jest.useRealTimers())

test('the page is preloaded shortly after interactions finish, and never after unmount', () => {
  expect([after(99), after(1)]).toEqual([false, true])
  stopWatching()
  expect([isPreloading, after(1000)]).toEqual([false, false])
  expect(runAfterInteractions).toHaveBeenCalledTimes(1)
})

test('the page is handed to the sign-in screen, even across backgrounding, and preloaded again on return', () => {
  after(100)
  preload.handOver()
  // While sign-in is open, neither change may release the page or start a preload.
  tellAppState('background')
  tellAppState('active')
  expect(after(1000)).toBe(false)
  expect(releaseSharedWebView).not.toHaveBeenCalled()
  preload.takeBack()
  expect(after(100)).toBe(true)
})

test('the page is released in the background, but not after a very brief app switch', () => {
  after(100)
  tellAppState('background')
  // One millisecond short of the 50 ms release delay, so returning now still cancels the release.
  expect(after(49)).toBe(false)
  tellAppState('active')
  expect(after(100)).toBe(true)
  expect(releaseSharedWebView).not.toHaveBeenCalled()
  tellAppState('background')
  after(50)
  expect(releaseSharedWebView).toHaveBeenCalledTimes(1)
})
