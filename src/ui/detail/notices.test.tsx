/*
 * Tests the action and the close button of a notice. Opening a URL goes to mockOpen, whose promise
 * a test can make fail, and a spy catches what is logged. The helper press renders a notice with
 * one action and presses its button.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { InfoIcon } from '@/design-system/icons/icons'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { AppLogger } from '@/observability/AppLogger'
import { LumoNotice, type NoticeAction } from './LumoNotice'

const mockOpen = jest.fn()
jest.mock('@/navigation/useOpenUrl', () => ({ useOpenUrl: () => ({ openUrlExternal: mockOpen }) }))
const logError = jest.spyOn(AppLogger, 'error').mockReturnValue()

// mockReset also drops a rejection left by an earlier test, which mockClear would keep, so the
// resolved promise has to be set again after it.
beforeEach(() => mockOpen.mockReset().mockResolvedValue(undefined))

const press = (action: NoticeAction) => {
  render(<LumoNotice icon={InfoIcon} messageText="Payouts are paused" action={action} />, {
    wrapper: ThemeProvider,
  })
  fireEvent.press(screen.getByRole('button', { name: action.label }), 'event')
}

test.each([
  ['a link opens its page', { url: 'https://a.example' }, ['https://a.example']],
  ['a link without an address does nothing', {}, []],
])('%s', (_, action, opened) => {
  press({ label: 'More', ...action })
  expect(mockOpen.mock.calls.flat()).toEqual(opened)
})

test('a handler receives the press event and takes precedence over a URL', () => {
  const handlePress = jest.fn()
  press({ label: 'More', handlePress, url: 'https://a.example' })
  expect(handlePress).toHaveBeenCalledWith('event')
  expect(mockOpen).not.toHaveBeenCalled()
})

test('a page that does not open is logged', async () => {
  mockOpen.mockRejectedValue(new Error('no browser'))
  press({ label: 'More', url: 'https://a.example' })
  // The rejection is handled in microtasks after the press; setImmediate resolves once they have
  // run.
  await new Promise(setImmediate)
  expect(logError).toHaveBeenCalledTimes(1)
})

test('only a notice with onDismiss has a close button', () => {
  const onDismiss = jest.fn()
  const draw = (props: { onDismiss?: () => void }) => (
    <LumoNotice icon={InfoIcon} messageText="Payouts are paused" {...props} />
  )
  const { rerender } = render(draw({}), { wrapper: ThemeProvider })
  expect(screen.queryByRole('button')).toBeNull()
  rerender(draw({ onDismiss }))
  fireEvent.press(screen.getByRole('button', { name: 'Dismiss' }))
  // The empty argument list matters: the press event must not be passed on to onDismiss.
  expect(onDismiss).toHaveBeenCalledWith()
})
