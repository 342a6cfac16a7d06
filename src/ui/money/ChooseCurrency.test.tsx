/*
 * Renders the list with a mocked session whose currencies each test sets, and reads the rows back
 * through their radio role and label.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { TestPhone } from '@/design-system/testing'
import { ChooseCurrency } from './ChooseCurrency'

/**
 * Jest lets a hoisted mock factory refer to an outer variable only if its name starts with `mock`.
 * It is read when the component renders, so set it before `render`.
 */
let mockCurrencies: string[] | null = null
jest.mock('@/session/records/useSession', () => ({
  useSession: () => ({ sessionInfo: { account: { supported_presentment_currencies: mockCurrencies } } }),
}))

const names = () => screen.queryAllByRole('radio').map(({ props }) => props.accessibilityLabel as string)

test('lists the account’s currencies, marks the selected one and reports the tapped one', () => {
  mockCurrencies = ['usd', 'eur', 'aud']
  const onSelect = jest.fn()
  render(<ChooseCurrency selectedCurrency="eur" onSelect={onSelect} />, { wrapper: TestPhone })
  expect(names()).toEqual(['USD – US dollars', 'EUR – Euros', 'AUD – Australian dollars'])
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('EUR – Euros')

  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'dollar')
  // The order differs from the account's, so this checks the sorting of matches as well as the
  // filtering.
  expect(names()).toEqual(['AUD – Australian dollars', 'USD – US dollars'])
  fireEvent.press(screen.getByText('USD – US dollars'))
  // Comparing all the calls also proves that there was just one.
  expect(onSelect.mock.calls).toEqual([['usd', 'USD – US dollars']])
})

test('an account without currencies has nothing to choose', () => {
  mockCurrencies = null
  render(<ChooseCurrency onSelect={jest.fn()} />, { wrapper: TestPhone })
  expect(names()).toEqual([])
  expect(screen.getByPlaceholderText('Search')).toBeOnTheScreen()
})
