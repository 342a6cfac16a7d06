/*
 * Checks that a sign-out replaces the tail of the queue, so that a later turn runs although the
 * earlier one never settles.
 */
import { createTurns } from './createTurns'

test('a switch that hangs does not block the next user', async () => {
  const { takeTurn, followPhase } = createTurns()
  followPhase('signed_in')
  void takeTurn(() => new Promise(() => undefined))
  followPhase('signed_out')
  followPhase('signed_in')
  const next = takeTurn(async () => 'done')
  expect(await Promise.race([next, new Promise((resolve) => setTimeout(resolve, 50, 'waits'))])).toBe('done')
})
