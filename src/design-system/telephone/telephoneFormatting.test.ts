/*
 * Runs the telephone helpers against tables of raw input and expected output, then puts whole
 * edits through `editTelephoneText`, which builds on them. The edit cases get their starting text
 * by formatting the stored value, so a change in grouping also moves the cursor positions expected
 * there.
 */
import { editTelephoneText } from './editTelephoneText'
import {
  type CountryCode,
  getCursorIndexAfterFormatting,
  getTelephoneValueAfterFormattingDeletion,
  isPossibleE164PhoneNumber,
  parseTelephoneValue,
  stripCountryCallingCode,
  WISP_TELEPHONE_COUNTRIES,
} from './telephoneFormatting'

// The US row with eleven national digits loses its grouping, which `editTelephoneText` relies on
// to notice an overlong number.
test.each<[string, CountryCode, string, string]>([
  ['', 'US', '+1', ''],
  ['+1 555', 'US', '+1555', '(555)'],
  ['+12125550123', 'US', '+12125550123', '(212) 555-0123'],
  ['+1 416 555 0123', 'US', '+14165550123', '(416) 555-0123'],
  ['+44 07700 900123', 'GB', '+447700900123', '7700 900123'],
  ['+44 7700 90', 'GB', '+44770090', '7700 90'],
  ['+1 (212) 555-01234', 'US', '+121255501234', '21255501234'],
  ['no number', 'DE', '+49', ''],
])('%j, dialled from %s, is %s and shown as %j', (text, country, e164PhoneNumber, formattedNumber) => {
  expect(parseTelephoneValue(text, country)).toMatchObject({ e164PhoneNumber, formattedNumber })
})

test.each([
  ['+44 791', '44', '791'],
  ['44', '44', '44'],
  ['+44', '44', ''],
])('%j without the calling code %s is %j', (text, code, rest) => {
  expect(stripCountryCallingCode(text, code)).toBe(rest)
})

// The digits before the cursor are counted, less those that formatting dropped. In the fourth row
// 11 digits precede the cursor and the calling code's 2 are gone, so it lands after the 9th, at
// index 11. In the last row the cursor sits inside the calling code and falls back to 1.
test.each([
  ['555 555 5', 9, '(555) 555-5', 11],
  ['555 555 5', 3, '(555) 555-5', 4],
  ['555 555 5', 0, '(555) 555-5', 0],
  ['+44 770 090 012', 15, '770 090 012', 11],
  ['+44 770', 2, '770', 1],
])('in %j the cursor at %d stays after its digit in %j', (raw, cursor, formatted, index) => {
  expect(getCursorIndexAfterFormatting(raw, cursor, formatted)).toBe(index)
})

// In the first row the hyphen at index 9 is gone, so the digit ending there goes too: eight digits
// remain, five of them before the cursor, which puts it at 8 in `(555) 555-55`.
test.each([
  [
    'a hyphen takes the digit before it',
    '(555) 555555',
    { value: '+155555555', country: 'US', cursorIndex: 8 },
  ],
  ['the first parenthesis has none before it', '555) 555-555', undefined],
  ['a digit is no mark', '(555) 55-555', undefined],
  ['two characters are no single mark', '(555)555555', undefined],
])('deleting a separator: %s', (_, next, result) => {
  expect(getTelephoneValueAfterFormattingDeletion('(555) 555-555', next, '1', 'US')).toEqual(result)
})

test('only a full number with its calling code is a possible one', () => {
  const texts = ['+12125550123', '2125550123', '+1212', 'x']
  expect(texts.map(isPossibleE164PhoneNumber)).toEqual([true, false, false, false])
})

const edit = (value: string, text: string, cursor = text.length, countries = WISP_TELEPHONE_COUNTRIES) =>
  editTelephoneText(
    text,
    cursor,
    { value, country: 'US', texts: [parseTelephoneValue(value, 'US').formattedNumber] },
    countries,
  )

// `toEqual` treats an undefined property as absent, so a row without `country` also asserts that
// the country stays the same, and one without `value` that the edit is refused.
test.each([
  ['emptied', edit('+1212', ''), { value: '', cursorIndex: 0 }],
  ['a digit typed', edit('+1212', '(2125)'), { value: '+12125', cursorIndex: 7 }],
  ['a space typed', edit('+12125', '(212) 5 ', 8), { cursorIndex: 8 }],
  ['a mark deleted', edit('+12125', '(212 5', 4), { value: '+1215', cursorIndex: 3 }],
  ['one digit too many', edit('+12125550123', '(212) 555-01234'), { cursorIndex: 15 }],
  ['no digit at all', edit('', '('), { value: '', cursorIndex: 0 }],
  [
    'another country’s number pasted',
    edit('', '+442079460958'),
    { value: '+442079460958', country: 'GB', cursorIndex: 12 },
  ],
  [
    'one of a country that is not offered',
    edit('', '+442079460958', 13, ['US']),
    { value: '+1442079460958', cursorIndex: 12 },
  ],
])('%s', (_, result, expected) => expect(result).toEqual(expected))
