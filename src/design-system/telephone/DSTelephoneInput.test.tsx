/*
 * Drives the telephone field through a small form that holds its value, as a real parent would.
 * Typing, choosing a country and setting the value from outside are each checked by the text
 * shown, the country button's label and the calls that the parent receives.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { createPhoneTextField, typingPaces } from '@/testing/phoneTextField'
import { TestPhone } from '../testing'
import { DSTelephoneInput } from './DSTelephoneInput'

jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
// With no value to go by, the field starts with the device's region, hence Germany in the first
// test.
jest.mock('expo-localization', () => ({ getLocales: () => [{ regionCode: 'DE' }] }))

/**
 * Receives both numbers and country codes, so its calls also show the order of the two callbacks.
 */
const heard = jest.fn()

function Form() {
  const [value, setValue] = useState('')
  return (
    <>
      <DSTelephoneInput
        label="Telephone number"
        value={value}
        onChangeText={(next) => {
          heard(next)
          setValue(next)
        }}
        countries={['DE', 'GB', 'US']}
        onCountryChange={heard}
      />
      <Text onPress={() => setValue('+442079460958')}>Fill in</Text>
    </>
  )
}

const input = () => screen.getByLabelText('Telephone number')
const type = (text: string) => fireEvent.changeText(input(), text)
const country = () => screen.getByTestId('ds-telephone-input-country').props.accessibilityLabel as string
/**
 * Timers run once after each press, so the list can open before a row is pressed and close before
 * the test goes on.
 */
const choose = async (code: string) => {
  fireEvent.press(screen.getByTestId('ds-telephone-input-country'))
  await act(async () => jest.runOnlyPendingTimers())
  fireEvent.press(screen.getByTestId(`ds-telephone-country-${code}`))
  await act(async () => jest.runOnlyPendingTimers())
}

beforeEach(() => {
  jest.useFakeTimers()
  heard.mockClear()
  render(<Form />, { wrapper: TestPhone })
})
afterEach(() => jest.useRealTimers())

test('formats the typed digits and emits the full number', () => {
  expect(country()).toBe('Germany, +49')
  type('03012')
  // The leading 0 is dropped: "03012" becomes "+49" and "3012", shown as "30 12" with the cursor
  // at its end, 5.
  expect(heard.mock.calls).toEqual([['+493012']])
  expect(input()).toHaveProp('value', '30 12')
  expect(input()).toHaveProp('selection', { start: 5, end: 5 })

  // After this the user controls the cursor.
  fireEvent(input(), 'selectionChange', { nativeEvent: { selection: { start: 2 } } })
  expect(input().props.selection).toBeUndefined()
})

test('a chosen country keeps the typed digits', async () => {
  await choose('GB')
  expect(heard.mock.calls).toEqual([['GB']])
  type('7700')
  await choose('US')
  // The first choice emits no number because there are no digits yet. The second reports the
  // country before the number rebuilt from "7700".
  expect(heard.mock.calls).toEqual([['GB'], ['+447700'], ['US'], ['+17700']])
  expect(country()).toBe('United States, +1')
  expect(screen.queryByTestId('ds-telephone-country-list')).toBeNull()
})

test('a number set by the parent also sets the country', () => {
  fireEvent.press(screen.getByText('Fill in'))
  expect([country(), input().props.value]).toEqual(['United Kingdom, +44', '20 7946 0958'])
  expect(heard).not.toHaveBeenCalled()
})

test.each(typingPaces)('a telephone number is typed and corrected in its middle: %j', async (pace) => {
  await choose('US')
  const phone = createPhoneTextField(input, pace)
  // Two of the typed 9s are erased, which leaves 2125550123.
  phone.type('21299⌫⌫5550123')
  expect(phone.read()).toEqual({ text: '(212) 555-0123', start: 14, end: 14 })
  phone.select(3)
  phone.deliver()
  // The cursor stands after "(21", so both digits go, and a Devanagari 3 and an Arabic-Indic 1
  // take their place as Latin digits.
  phone.type('⌫⌫३١')
  expect(phone.read()).toEqual({ text: '(312) 555-0123', start: 3, end: 3 })
  expect(heard).toHaveBeenLastCalledWith('+13125550123')
})
