/*
 * Renders the header button with a nickname on the account and checks that assistive technology
 * gets a fixed name plus the nickname as its value.
 */
import { screen } from '@testing-library/react-native'
import { renderScreen } from '@/testing/renderScreen'
import { HeaderAccountButton } from './HeaderAccountButton'

test('the button of the account says which business is open', async () => {
  await renderScreen(<HeaderAccountButton />, { account: { nickname: 'North Bakery' } })
  const button = screen.getByRole('button', { name: 'Account and settings' })
  expect(button).toHaveAccessibilityValue({ text: 'North Bakery' })
})
