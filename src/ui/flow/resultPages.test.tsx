/*
 * Tests two pages that can end a flow. The first test mounts an error view in a step whose leave
 * guard is on and presses its Close button. The table test renders a success screen under fixed
 * safe area insets and reads the margin below its footer, or finds no footer at all.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { router } from '@/navigation/router'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import { renderScreen } from '@/testing/renderScreen'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { SuccessScreen } from './SuccessScreen'

function GuardedStep() {
  useLeaveGuard(true)
  return <ContentErrorView />
}

test('an error view in a later, guarded step closes the whole flow', async () => {
  const app = await renderScreen(<GuardedStep />, { at: '/transferFlow/review' })
  // Puts another step beneath the guarded one, so a Close that went back a single step would end
  // on the input page instead of `/home`.
  act(() => router.push('/transferFlow/input'))
  act(() => router.push('/transferFlow/review'))
  expect(app.title()).toBe('Error')

  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(app.pathname()).toBe('/home')
})

const onDone = () => undefined

// The last two numbers are the bottom inset and the expected margin: 34 stays 34, but 0 becomes
// 16. A missing footer counts as undefined.
test.each([
  ['a button above the home indicator', { actionText: 'Done', onActionPressed: onDone }, 34, 34],
  ['a button above the edge', { actionText: 'Done', onActionPressed: onDone }, 0, 16],
  ['no button without its text', { onActionPressed: onDone }, 0, undefined],
  ['no button that does nothing', { actionText: 'Done' }, 0, undefined],
])('a success screen ends with %s', (_, props, bottom, margin) => {
  const metrics = {
    frame: { x: 0, y: 0, width: 393, height: 852 },
    insets: { top: 0, left: 0, right: 0, bottom },
  }
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <SuccessScreen title="Refund sent" {...props} />
    </SafeAreaProvider>,
    { wrapper: ThemeProvider },
  )
  const footer = screen.queryByTestId('success-screen-footer')
  expect(footer ? StyleSheet.flatten(footer.props.style).marginBottom : undefined).toBe(margin)
})
