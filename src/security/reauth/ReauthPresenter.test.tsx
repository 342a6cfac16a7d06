/*
 * Checks when the presenter navigates to the reauthentication screen, using fake timers and a flow
 * that can end while the delay runs.
 */
import { act, render } from '@testing-library/react-native'
import { type ContextType, useContext } from 'react'
import { Platform } from 'react-native'
import { router } from '@/navigation/router'
import { ReauthContext } from './ReauthContext'
import { ReauthPresenter } from './ReauthPresenter'

test.each<[typeof Platform.OS, string, boolean, number[]]>([
  ['android', 'opens at once', true, [1, 1]],
  ['ios', 'waits until nothing is sliding away any more', true, [0, 1]],
  ['ios', 'does not open if its flow has ended meanwhile', false, [0, 0]],
])('on %s, the prompt %s', (system, _outcome, goesOn, opened) => {
  jest.replaceProperty(Platform, 'OS', system)
  jest.useFakeTimers()
  const navigate = jest.spyOn(router, 'navigate').mockReset()
  const isFlowCurrent = jest.fn(() => true)
  const flow: Partial<ContextType<typeof ReauthContext>> = {
    flowId: 1,
    challenge: { kind: 'session' },
    claimPresentation: () => true,
    isFlowCurrent,
  }
  function Flow() {
    return (
      <ReauthContext value={{ ...useContext(ReauthContext), ...flow }}>
        <ReauthPresenter />
      </ReauthContext>
    )
  }
  render(<Flow />)
  // One millisecond is enough for Android's timer, but not for the wait on iOS.
  act(() => jest.advanceTimersByTime(1))
  const atOnce = navigate.mock.calls.length
  // Ends the flow, in the last row, between the scheduling of the navigation and its timer.
  isFlowCurrent.mockReturnValue(goesOn)
  act(() => jest.advanceTimersByTime(1000))
  // Both counts are totals: `[1, 1]` means opened at once and not a second time, `[0, 1]` opened
  // only after the wait.
  expect([atOnce, navigate.mock.calls.length]).toEqual(opened)
  jest.useRealTimers()
})
