/*
 * Checks which phases the hook dispatches and at which millisecond, using fake timers and a mocked
 * dispatch. The mock changes no state, so a test must rerender with the next phase itself to move
 * the hook on.
 */
import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import type { TransitioningPhase } from '../phase/AppPhase'
import { AppStateContext } from '../phase/AppStateContext'
import { useTransitionSteps } from './useTransitionSteps'

const dispatch = jest.fn()
const wrapper = ({ children }: { children: ReactNode }) => (
  <AppStateContext value={{ dispatch } as never}>{children}</AppStateContext>
)
const phaseOf = (
  transitionKind: TransitioningPhase['transitionKind'],
  animationPhase: TransitioningPhase['animationPhase'],
) => ({ transitionKind, animationPhase }) as TransitioningPhase
const sent = () => dispatch.mock.calls.map(([{ phase }]) => phase as string)

beforeEach(() => {
  jest.useFakeTimers()
  dispatch.mockClear()
})
afterEach(() => jest.useRealTimers())

// The 850 ms are 500 + 100 + 250 from TRANSITION, and the 800 ms are 600 + 200. The toggle has 0
// because its effect dispatches 'hiding' at once, with no timer.
test.each([
  ['account_switch', 850],
  ['environment_switch', 850],
  ['test_mode_toggle', 0],
] as const)('a completed %s starts hiding after %i ms and is done 800 ms later', (kind, celebration) => {
  const { rerender } = renderHook(useTransitionSteps, { wrapper, initialProps: phaseOf(kind, 'switching') })
  jest.advanceTimersByTime(60_000)
  expect(sent()).toEqual([])

  rerender(phaseOf(kind, 'success'))
  if (celebration) jest.advanceTimersByTime(celebration - 1)
  expect(sent()).toEqual(celebration ? [] : ['hiding'])
  if (celebration) jest.advanceTimersByTime(1)
  rerender(phaseOf(kind, 'hiding'))
  jest.advanceTimersByTime(799)
  expect(sent()).toEqual(['hiding'])
  jest.advanceTimersByTime(1)
  expect(sent()).toEqual(['hiding', 'done'])
})

test('the transition stops advancing after a failure or a sign-out', () => {
  const { unmount } = renderHook(useTransitionSteps, {
    wrapper,
    initialProps: phaseOf('account_switch', 'success'),
  })
  // Unmounting runs the effect's cleanup, which clears the pending 850 ms timer.
  unmount()
  jest.advanceTimersByTime(60_000)
  expect(sent()).toEqual([])
})
