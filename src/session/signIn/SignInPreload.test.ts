import { AppState, type AppStateStatus } from 'react-native'
import { runAfterInteractions } from '@/platform/interactions'
import { releaseSharedWebView } from '@/platform/releaseSharedWebView'
import { SignInPreload } from './SignInPreload'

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

const after = (time: number) => {
  jest.advanceTimersByTime(time)
  return isPreloading
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    tellAppState = listener
    return { remove: () => undefined } as never
  })
  isPreloading = false
  preload = new SignInPreload((value) => (isPreloading = value))
  stopWatching = preload.watch()
})
afterEach(() => jest.useRealTimers())

test('the page is loaded a moment after everything has settled, and never once the screen has gone', () => {
  expect([after(99), after(1)]).toEqual([false, true])
  stopWatching()
  expect([isPreloading, after(1000)]).toEqual([false, false])
  expect(runAfterInteractions).toHaveBeenCalledTimes(1)
})

test('it goes over to the sign-in screen, also across a visit to another app, and comes back with the person', () => {
  after(100)
  preload.handOver()
  tellAppState('background')
  tellAppState('active')
  expect(after(1000)).toBe(false)
  expect(releaseSharedWebView).not.toHaveBeenCalled()
  preload.takeBack()
  expect(after(100)).toBe(true)
})

test('it is let go while the app is away, but not for a glance at another one', () => {
  after(100)
  tellAppState('background')
  expect(after(49)).toBe(false)
  tellAppState('active')
  expect(after(100)).toBe(true)
  expect(releaseSharedWebView).not.toHaveBeenCalled()
  tellAppState('background')
  after(50)
  expect(releaseSharedWebView).toHaveBeenCalledTimes(1)
})
