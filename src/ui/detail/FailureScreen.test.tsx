/*
 * Checks that pressing Close on an error view leaves for the home path, even with a leave guard
 * active and earlier steps of the flow still on the stack.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import { renderScreen } from '@/testing/renderScreen'
import { ContentErrorView } from '@/ui/money/ContentErrorView'

function GuardedStep() {
  useLeaveGuard(true)
  return <ContentErrorView />
}

// Three steps are stacked before the press, so going back just one would end at the input step.
test('an error view in a later, guarded step closes the whole flow', async () => {
  const app = await renderScreen(<GuardedStep />, { at: '/transferFlow/review' })
  act(() => router.push('/transferFlow/input'))
  act(() => router.push('/transferFlow/review'))
  expect(app.title()).toBe('Error')

  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(app.pathname()).toBe('/home')
})
