/*
 * Checks that `startObservability` replaces how RxJS treats an exception that a subscriber throws.
 */
import { of } from 'rxjs'
import { captureException } from '@/platform/errorReporting'
import { AppLogger } from './AppLogger'
import { startObservability } from './startObservability'

jest.mock('@/platform/errorClient')
jest.mock('@/platform/errorReporting')

test('an exception in a subscriber is logged and reported, and does not end the app', () => {
  // RxJS hands such an exception over in a timer, so without fake timers the expectations would
  // run before the handler.
  jest.useFakeTimers()
  const log = jest.spyOn(AppLogger, 'error').mockImplementation()
  const error = new Error('No page')
  startObservability({ getUserAgent: () => '' })
  of(1).subscribe(() => {
    throw error
  })
  expect(() => jest.runAllTimers()).not.toThrow()
  expect(log).toHaveBeenCalledWith(expect.any(String), error)
  expect(captureException).toHaveBeenCalledWith(error)
})
