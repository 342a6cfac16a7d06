/*
 * Switches between two tabs while moving a fake clock, and counts the calls of `onReturn`. The tab
 * that is left stays mounted, so the hook remembers when the user left and which changes it has
 * reported.
 */
import { act } from '@testing-library/react-native'
import { Tabs } from 'expo-router'
import { renderRouter } from 'expo-router/testing-library'
import { AppState } from 'react-native'
import { router } from '@/navigation/router'
import { recordMutation } from '@/testing/recordMutation'
import { announceChange } from '@wisp/data/client/links/changes'
import { useReturn } from './useReturn'

beforeEach(() => {
  // The hook reads this on focus; in any other state the screen would not count as seen.
  AppState.currentState = 'active'
})

test('onReturn is called after a long enough absence or a change, but not when the screen first opens', () => {
  const onReturn = jest.fn()
  function Payments() {
    useReturn(onReturn)
    return null
  }
  renderRouter({ _layout: () => <Tabs />, payments: Payments, home: () => null }, { initialUrl: '/payments' })
  const leaveFor = (absence: number, meanwhile = () => {}) => {
    act(() => router.navigate('/home'))
    meanwhile()
    jest.setSystemTime(Date.now() + absence)
    act(() => router.navigate('/payments'))
    return onReturn.mock.calls.length
  }
  // The counts add up: 4999 ms is too short, 5000 is enough, 1 is too short again, and a mutation
  // makes even 1 ms count.
  expect([leaveFor(4999), leaveFor(5000), leaveFor(1), leaveFor(1, recordMutation)]).toEqual([0, 1, 1, 2])
  // Money that moves elsewhere counts once, when the user returns; in view, it counts immediately.
  expect(leaveFor(1, announceChange)).toBe(3)
  announceChange()
  expect(onReturn).toHaveBeenCalledTimes(4)
})

test('after a change, onReturn is called once more, when the server has had time to update its lists', () => {
  const onReturn = jest.fn()
  function Payments() {
    useReturn(onReturn)
    return null
  }
  renderRouter({ _layout: () => <Tabs />, payments: Payments, home: () => null }, { initialUrl: '/payments' })
  act(() => router.navigate('/home'))
  recordMutation()
  act(() => router.navigate('/payments'))
  expect(onReturn).toHaveBeenCalledTimes(1)
  act(() => jest.advanceTimersByTime(10_000))
  expect(onReturn).toHaveBeenCalledTimes(2)
  // Whoever leaves before that gets it on the next return.
  act(announceChange)
  act(() => router.navigate('/home'))
  act(() => router.navigate('/payments'))
  // The change in view made it three. Leaving cancelled the second read, so the change was still
  // pending and the quick return made it four.
  expect(onReturn).toHaveBeenCalledTimes(4)
})
