/*
 * Checks the session hook against the real storage functions, with only the login replaced. The
 * results are compared both in the hook and in storage, since the two could disagree.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { LoginLifetimeContext } from '@/session/provider/useCaptureLogin'
import { SpotlightTourSessionProvider, useSpotlightTourSession } from './SpotlightTourSessionProvider'
import {
  markSpotlightTourHandled,
  readSpotlightTourState,
  removeSpotlightTourState,
} from './spotlightTourStorage'

const loginOf = (generation: number) => () => ({ generation, isCurrent: () => true })

function render() {
  // The wrapper reads this variable at render time, so changing it and rendering again simulates a
  // new login without remounting the provider.
  let getLogin = loginOf(1)
  const wrapper = ({ children }: { children: ReactNode }) => (
    <LoginLifetimeContext value={getLogin}>
      <SpotlightTourSessionProvider>{children}</SpotlightTourSessionProvider>
    </LoginLifetimeContext>
  )
  const { result, rerender } = renderHook(useSpotlightTourSession, { wrapper })
  const signInAgain = () => {
    getLogin = loginOf(2)
    rerender({})
  }
  return { result, signInAgain }
}

// Stored state outlasts a render, so each test has to begin with none.
beforeEach(removeSpotlightTourState)

test('a mark is stored and outlasts an earlier read; the next login starts unloaded', async () => {
  const { result, signInAgain } = render()
  // Marks the tour before waiting for the initial read, whose older result must not overwrite the
  // mark.
  await act(async () => result.current.markHandled())
  expect(result.current).toMatchObject({ initialized: true, handled: true })
  expect(await readSpotlightTourState()).toEqual({ handled: true })

  // With storage emptied, a handled state after the next login could only be left over from the
  // previous one.
  await removeSpotlightTourState()
  signInAgain()
  expect(result.current).toMatchObject({ initialized: false, handled: false })
  await waitFor(() => expect(result.current).toMatchObject({ initialized: true, handled: false }))
})

test.each([true, false])('a debug reset holds only if the tour can be presented (%s)', async (canPresent) => {
  await markSpotlightTourHandled()
  const { result } = render()
  // Waits for the stored mark to load, so that the reset starts from a known handled state.
  await waitFor(() => expect(result.current.handled).toBe(true))
  await act(async () => expect(await result.current.resetForDebug(() => canPresent)).toBe(canPresent))
  expect(result.current.handled).toBe(!canPresent)
  expect(await readSpotlightTourState()).toEqual({ handled: !canPresent })
})
