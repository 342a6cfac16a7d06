/*
 * Checks the behaviour of the fields that depends on combinations of props: what a search bar
 * shows at its end, who clears its text, how a select field is named and when an input shows its
 * message. Each render is wrapped in `ThemeProvider`, as the components read their colours from
 * the theme.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ThemeProvider } from '../theme/ThemeProvider'
import { DSInputField } from './DSInputField'
import { DSSelectField, type DSSelectFieldProps } from './DSSelectField'
import { SearchBar2026, type SearchBar2026Props } from './SearchBar2026'

const spinner = 'search-bar-2026-spinner'
/**
 * Shared by the tests below, so its calls add up unless the Jest setup resets mocks. The table
 * only renders with it; a press added there could upset the exact count expected later.
 */
const onClear = jest.fn()

test.each<[Partial<SearchBar2026Props>, string | undefined]>([
  [{ value: '', isLoading: true, onClear }, undefined],
  [{ value: 'coffee' }, undefined],
  [{ value: 'coffee', onClear }, 'clear'],
  [{ value: 'coffee', isLoading: true, onClear }, spinner],
  [{ value: 'coffee', isLoading: true }, spinner],
])('a search bar with %j ends in %s', (props, expected) => {
  // The row's props are spread last, so they replace the empty default value.
  render(<SearchBar2026 value="" clearTestID="clear" {...props} />, { wrapper: ThemeProvider })
  // Collects whichever of the two controls is present. Comparing the whole list also fails if both
  // appear at once.
  const shown = ['clear', spinner].filter((id) => screen.queryByTestId(id))
  expect(shown).toEqual(expected ? [expected] : [])
  expect(screen.queryByTestId('search-bar-2026-trailing') !== null).toBe(expected !== undefined)
})

test('the clear button only calls onClear: the parent resets the text', () => {
  const onChangeText = jest.fn()
  render(<SearchBar2026 value="coffee" clearTestID="clear" onClear={onClear} onChangeText={onChangeText} />, {
    wrapper: ThemeProvider,
  })
  fireEvent.press(screen.getByTestId('clear'))
  expect(onClear).toHaveBeenCalledTimes(1)
  expect(onChangeText).not.toHaveBeenCalled()
})

// In the third row the placeholder is left out of the name because a label exists; in the fourth
// it is the only text left.
test.each<[DSSelectFieldProps, string]>([
  [{ label: 'Currency', value: 'USD', secondaryValue: 'US Dollar' }, 'Currency, USD, US Dollar'],
  [{ label: 'Currency', value: 'USD', secondaryValue: 'US Dollar', size: 'small' }, 'Currency, USD'],
  [{ label: 'Currency', value: '', placeholder: 'Choose' }, 'Currency'],
  [{ value: '', placeholder: 'Choose' }, 'Choose'],
])('a select field with %j is called "%s"', (props, name) => {
  // `onPress` is needed here: without it the field renders no button for the role query to find.
  render(<DSSelectField {...props} onPress={jest.fn()} />, { wrapper: ThemeProvider })
  expect(screen.getByRole('button')).toHaveAccessibleName(name)
})

test('a text field shows its message only in the error state', () => {
  // The message is there from the start, so only the change of `status` can make it appear.
  const field = { label: 'Nickname', value: 'Travel', message: 'Too long' }
  const { rerender } = render(<DSInputField {...field} />, { wrapper: ThemeProvider })
  expect(screen.queryByText('Too long')).toBeNull()
  rerender(<DSInputField {...field} status="error" />)
  expect(screen.getByText('Too long')).toBeOnTheScreen()
})
