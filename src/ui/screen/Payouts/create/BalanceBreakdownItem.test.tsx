/*
 * Checks the two gestures of a breakdown row, with the clipboard mocked: a long press copies the
 * text value, and a press opens the explanation.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { setStringAsync } from 'expo-clipboard'
import { renderScreen } from '@/testing/renderScreen'
import { BalanceBreakdownItem } from './BalanceBreakdownItem'

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }))

test.each([
  ['https://example.com/fees', 1],
  [undefined, 0],
])('a long press copies the value, and a press explains it with the link %s', async (url, buttons) => {
  await renderScreen(
    <BalanceBreakdownItem label="Fee" tooltip={{ text: 'Why', action: 'Learn more', url }}>
      $1.50
    </BalanceBreakdownItem>,
  )
  const row = screen.getByHintText('Long press to copy')
  fireEvent(row, 'longPress')
  await waitFor(() => expect(setStringAsync).toHaveBeenCalledWith('$1.50'))
  fireEvent.press(row)
  await screen.findByText('Why')
  // The action text alone must not produce a button. The query form returns an empty list in the
  // case without a link, where a get would throw.
  expect(screen.queryAllByRole('button', { name: 'Learn more' })).toHaveLength(buttons)
})
