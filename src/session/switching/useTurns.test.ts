/*
 * Checks that signing out frees a queue whose first turn never settles. The phases arrive by
 * rerendering, since the hook follows them in an effect.
 */
import { renderHook } from '@testing-library/react-native'
import type { AppPhaseKind } from '../phase/AppPhase'
import { useTurns } from './useTurns'

test('a switch that hangs does not block the next user', async () => {
  const { result, rerender } = renderHook(useTurns, { initialProps: 'signed_in' as AppPhaseKind })
  void result.current(() => new Promise(() => undefined))
  rerender('signed_out')
  rerender('signed_in')
  const next = result.current(async () => 'done')
  expect(await Promise.race([next, new Promise((resolve) => setTimeout(resolve, 50, 'waits'))])).toBe('done')
})
