/*
 * Tests the country picker from its data up: sorting and searching on plain entries, then the
 * sheet as a user meets it, then the icons. The data tests use the small name table below, while
 * the sheet test gets its names from the default lookup.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { TestPhone } from '../testing'
import { createCountryEntries, filterCountryEntries } from './countryEntries'
import { DSCountrySelector } from './DSCountrySelector'
import { getCountryIcon } from './getCountryIcon'

// The keyboard library relies on native code that Jest does not have, so its own mock stands in.
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))

const names: Readonly<Record<string, string>> = {
  AX: 'Åland Islands',
  PE: 'Peru',
  IN: 'India',
  ZA: 'South Africa',
}
const texts = {
  // "XX" has no name here, and the expected orders sort it by its code instead.
  getName: (code: string) => names[code],
  getDescription: (code: string) => (code === 'PE' ? '+51' : undefined),
  getSearchTerms: (code: string) => (code === 'IN' ? ['Bharat'] : undefined),
}
const codes = (entries: ReturnType<typeof createCountryEntries>) => entries.map(({ code }) => code)

test('countries are sorted by name for the locale', () => {
  const order = (locale: string) => codes(createCountryEntries(['ZA', 'AX', 'XX', 'IN'], 'IN', locale, texts))
  // English sorts Å with A, whereas Swedish places it after Z, so the same country moves from
  // first to last.
  expect(order('en-US')).toEqual(['AX', 'IN', 'ZA', 'XX'])
  expect(order('sv-SE')).toEqual(['IN', 'ZA', 'XX', 'AX'])
})

test('a chosen country that is no longer offered comes first and cannot be chosen', () => {
  const [first, ...others] = createCountryEntries(['PE'], 'ZA', 'en-US', texts)
  expect(first).toMatchObject({ code: 'ZA', disabled: true })
  expect(others).toMatchObject([{ code: 'PE', disabled: false }])
})

// The cases match in different ways: "é" without its spaces and accent finds the e in Peru, "za"
// is a code, "51" is in a description and "bharat" is an extra term. A blank search finds
// everything.
test.each([
  ['  é ', ['PE']],
  ['aland', ['AX']],
  ['INDIA', ['IN']],
  ['za', ['ZA']],
  ['51', ['PE']],
  ['bharat', ['IN']],
  ['  ', ['AX', 'IN', 'PE', 'ZA']],
  ['atlantis', []],
])('%j finds %j', (search, found) => {
  const entries = createCountryEntries(['AX', 'PE', 'IN', 'ZA'], undefined, 'en-US', texts)
  expect(codes(filterCountryEntries(entries, search))).toEqual(found)
})

test('the search resets each time, and selecting leaves closing to the parent', async () => {
  jest.useFakeTimers()
  const heard = jest.fn()
  const selector = (visible: boolean) => (
    <DSCountrySelector
      visible={visible}
      countries={['DE', 'FR']}
      selectedCountry="FR"
      onSelect={heard}
      onRequestClose={() => heard('close')}
      onDismiss={() => heard('gone')}
    />
  )
  // Runs the waiting timers inside act, so the updates they cause are rendered before the next
  // check.
  const settle = () => act(async () => jest.runOnlyPendingTimers())
  const { rerender } = render(selector(true), { wrapper: TestPhone })
  await settle()
  expect(screen.getByRole('radio', { name: 'France' })).toBeChecked()

  const search = () => screen.getByTestId('ds-country-selector-search')
  fireEvent.changeText(search(), 'ger')
  expect(screen.queryByText('France')).toBeNull()
  fireEvent.press(screen.getByText('Germany'))
  // The search text survives the choice: picking a country neither closes nor resets the sheet.
  expect(search()).toHaveProp('value', 'ger')
  fireEvent.changeText(search(), 'x')
  expect(screen.getByText('No countries found')).toBeOnTheScreen()

  fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  rerender(selector(false))
  await settle()
  // No "close" follows "DE" until the button is pressed, and "gone" comes only after the parent
  // hides the sheet.
  expect(heard.mock.calls).toEqual([['DE'], ['close'], ['gone']])
  rerender(selector(true))
  await settle()
  expect(search()).toHaveProp('value', '')
  jest.useRealTimers()
})

test('a country’s icon is a stable component, and an unknown code has none', () => {
  // React remounts an element whose component type changes, so a new function on each call would
  // rebuild the icon at every render.
  expect(getCountryIcon('DE')).toBe(getCountryIcon('DE'))
  expect([getCountryIcon('DE') === undefined, getCountryIcon('XX'), getCountryIcon('constructor')]).toEqual([
    false,
    undefined,
    undefined,
  ])
})
