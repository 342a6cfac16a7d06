/*
 * Mounts a screen for a user with payout_write, then for one without, in the same process, so that
 * the shared store still holds the first user's rights.
 */
import { render } from '@testing-library/react-native'
import { TestSession } from '@/testing/TestSession'
import { useEnablement } from './enablements'

test('the first render of a signed-in screen has the rights of its own user', () => {
  const seen = jest.fn()
  function Screen() {
    seen(useEnablement('CreatePayout').isEnabled)
    return null
  }
  for (const rights of [['payout_write'], []]) {
    render(
      <TestSession options={{ rights }}>
        <Screen />
      </TestSession>,
    ).unmount()
  }
  // Compares every render: one extra call with the previous user's rights would fail.
  expect(seen.mock.calls).toEqual([[true], [false]])
})
