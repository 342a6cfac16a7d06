/*
 * Checks the text side of amounts without rendering: parsing, formatting, the state of a regular
 * field, the point-of-sale edits and the separators of a language. Amounts are integers in the
 * smallest unit in use, so 12.50 with two decimals is 1250. The field tests feed a series of whole
 * texts, as a native input reports them, because the outcome depends on what the field held
 * before.
 */
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { type AmountFieldFormat, changeCurrency, showAmount, typeAmount } from './amountField'
import { editPosAmount, formatPosAmount } from './editPosAmount'
import { formatAmountWithDeviceSeparator } from './formatAmountWithDeviceSeparator'
import { readNumberMarks } from './numberMarks'
import { parseAmount } from './parseAmount'

// A minus sign is dropped. 1.005 gives 100, not 101, because its binary value lies slightly below
// the half. A lone separator is ambiguous: "1,234" is 1.234 on a phone with a comma and three
// decimals, but 1234 where no decimals exist.
test.each([
  ['12,50', ',', 2, 1250],
  ['12.50', ',', 2, 1250],
  ['1.000', ',', 2, 100_000],
  ['1.000.000', ',', 2, 100_000_000],
  ['1,234.56', '.', 2, 123_456],
  ['0,', ',', 2, 0],
  ['', '.', 2, 0],
  ['-5', '.', 2, 500],
  ['12.345', '.', 2, 1235],
  ['1.005', '.', 2, 100],
  ['12.5', '.', 0, 13],
  ['1,234', '.', 0, 1234],
  ['9007199254740.991', '.', 3, Number.MAX_SAFE_INTEGER],
  // Pasted from elsewhere.
  ['€1,234.50', ',', 2, 123_450],
  ['1.234.567,5 kr.', '.', 2, 123_456_750],
  ['₹1,23,456.78', ',', 2, 12_345_678],
  ['$1,234,567', ',', 2, 123_456_700],
  ['1,234.500', ',', 3, 1_234_500],
  ['¥1,234', ',', 0, 1234],
  ['Rp 1.500.000,00', '.', 0, 1_500_000],
  // The phone's separator decides.
  ['1,234', ',', 3, 1234],
  ['1,234.', ',', 2, 123],
  ['0.500,5', '.', 3, 500],
  ['$1,234.50,', '.', 2, 123_450],
  ['$1,234.5,0', '.', 2, 123_450],
] as const)(
  '"%s" with the separator "%s" and %d decimals is %d',
  (amount, decimalSeparator, decimalNumbers, minor) => {
    expect(parseAmount({ amount, decimalSeparator, decimalNumbers })).toBe(minor)
  },
)

// The keypad's separator overrides the locale's, and grouping takes the other mark, so en-US with
// a comma gives 1.234,56.
test.each([
  ['en-US', '.', 123_456, 2, '1,234.56'],
  ['en-US', ',', 123_456, 2, '1.234,56'],
  ['de-DE', '.', 123_456, 2, '1,234.56'],
  ['fr-FR', '.', 123_456_789, 2, '1,234,567.89'],
  ['en-US', ',', 1_234_567, 0, '1.234.567'],
  ['de-DE', ',', 1_234_567, 0, '1.234.567'],
  ['en-US', '.', 1234, 2, '12.34'],
] as const)(
  'in %s a keypad with "%s" gets %d (%d decimals) as %s',
  (locale, separator, amount, digits, text) => {
    const options = { locale, amount, deviceDecimalSeparator: separator, currencyDecimalNumbers: digits }
    expect(formatAmountWithDeviceSeparator(options)).toBe(text)
  },
)

const dollars: AmountFieldFormat = {
  decimalSeparator: '.',
  shownDigits: 2,
  minorDigits: 2,
  locale: 'en-US',
  isEmptyAtZero: false,
}
const euros = { ...dollars, decimalSeparator: ',', locale: 'de-DE' } as const
const rupiah = { ...dollars, decimalSeparator: ',', shownDigits: 0, locale: 'id-ID' } as const
const dinars = { ...dollars, shownDigits: 3, minorDigits: 3 }
const stablecoin = { ...dollars, minorDigits: 6 }
/**
 * Starts from the formatted amount and applies the texts in order, each being the whole content
 * after an edit.
 */
const typeAll = (texts: string[], format: AmountFieldFormat, amount = 0) =>
  texts.reduce((field, text) => typeAmount(field, text, format), showAmount(amount, format))

// The same "1,25" has two meanings. Left over from the formatted 1,250.00, its comma is known as
// grouping and blanked out, so the digits read 125 dollars, or 12_500. Typed key by key, the comma
// is a decimal separator and gives 125 cents. "1,250" of a stablecoin is read with the two
// decimals shown and then scaled by 10,000 to six.
test.each([
  ['rupiah without decimals', rupiah, 0, ['150.000'], 15_000_000],
  ['the decimals of rupiah that it began with', rupiah, 150_050, ['1.500,5', '1.500,55'], 150_055],
  ['a stablecoin with two of its six', stablecoin, 0, ['12.50'], 12_500_000],
  ['all six of them when they are typed', stablecoin, 0, ['0.123456'], 123_456],
  ['a thousand of a stablecoin', stablecoin, 0, ['1,250'], 1_250_000_000],
  ['what is left of a formatted amount', dollars, 125_000, ['1,250.0', '1,250.', '1,250', '1,25'], 12_500],
  ['the rest of it after another try', dollars, 125_000, ['1,250', '1,250.', '1,250', '1,25'], 12_500],
  ['a comma on a keyboard with a point', dollars, 0, ['1', '1,', '1,2', '1,25'], 125],
  ['a pasted amount without its cents', euros, 0, ['€1,234.50', '€1,234.', '€1,234'], 123_400],
  ['a pasted amount with a digit more', euros, 0, ['1,234.50', '1,234.505'], 123_451],
  ['the same the other way round', dollars, 0, ['1.234,50 €', '1.234 €'], 123_400],
  ['Arabic digits', dollars, 0, ['١', '١٢', '١٢٫', '١٢٫٥'], 1250],
  ['a grouped Arabic amount with three decimals', dinars, 0, ['١٬٢٥٠'], 1_250_000],
  ['a Persian digit after its own', rupiah, 150_050, ['1.500,5۵'], 150_055],
])('a field reads %s', (_, format, amount, texts, minor) => {
  expect(typeAll(texts, format, amount)).toMatchObject({ text: texts.at(-1), amount: minor })
})

// The field shows more than its usual decimals when hiding them would drop a digit other than
// zero. NaN gives an empty text even where zero is shown.
test.each([
  [12_500_000, '12.50', stablecoin],
  [12_345_600, '12.3456', stablecoin],
  [150_000, '1.500', rupiah],
  [150_050, '1.500,5', rupiah],
  [NaN, '', dollars],
])('%d hides no digit: %s', (amount, text, format) => {
  expect(showAmount(amount, format).text).toBe(text)
})

// Two separate limits: thirteen digits before the separator, and the safe integer range.
// 9007199254 with six decimals just fits that range, and ten times as much doesn't, although it
// has only eleven digits.
test.each([
  ['a fourteenth digit', dollars, '9999999999999', '99999999999999'],
  ['what a number cannot hold', stablecoin, '9007199254', '90071992540'],
])('a field refuses %s', (_, format, last, tooMuch) => {
  const field = typeAll([last], format)
  // Refusal is signalled by returning the very same object, so equal content wouldn't be enough.
  expect(typeAmount(field, tooMuch, format)).toBe(field)
})

// 1250 cents are divided by 100 and rounded from 12.5 up to 13 for yen, or multiplied by 10,000
// for the stablecoin.
test.each([
  ['13 yen', { ...dollars, shownDigits: 0, minorDigits: 0 }, '13', 13],
  ['12.50 of a stablecoin', stablecoin, '12.50', 12_500_000],
])('12.50 dollars become %s', (_, format, text, amount) => {
  expect(changeCurrency(1250, 2, format)).toMatchObject({ text, amount })
})

const till = { decimalNumbers: 2, decimalSeparator: '.', thousandsSeparator: ',' } as const

// One added character is a key and shifts the digits, while a longer insertion is read as a normal
// amount: "1,250" after 0.00 means 1250.00, or 125_000. Likewise, a lone "7" left by an edit is
// 0.07, but "12" is 12.00.
test.each([
  ['a digit comes in from the right', '12.34', '12.345', 12_345],
  ['a deletion takes the last digit', '1,234.56', '1,234.5', 12_345],
  ['nothing is less than no amount', '0.00', '0.0', 0],
  ['a point says nothing', '12.50', '12.50.', 1250],
  ['a digit over a selection begins anew', '12.50', '7', 7],
  ['a pasted amount counts whole', '0.00', '0.001,250', 125_000],
  ['a filled-in amount counts whole', '12.50', '12', 1200],
  ['so does one that ends like the text before it', '0.00', '1000.00', 100_000],
  ['a text told twice says the same', '12.50', '12.50', 1250],
])('in the point-of-sale input, %s', (_, before, after, amount) => {
  // The digits without their marks are the amount in units of the last one shown: "1,234.56" is
  // 123_456.
  const value = Number(before.replace(/\D/g, ''))
  const entry = { value, isPrefilled: false, isNew: false, texts: [before] }
  expect(editPosAmount(entry, after, till).value).toBe(amount)
})

// Zeros pad the number to at least one digit before the separator, so 5 becomes 005 and then 0.05.
test.each([
  [0, till, '0.00'],
  [5, till, '0.05'],
  [NaN, till, '—'],
  [123_456_789, till, '1,234,567.89'],
  [1234, { ...till, decimalNumbers: 0 }, '1,234'],
])('%d is formatted for the point-of-sale input', (value, format, text) =>
  expect(formatPosAmount(value, format)).toBe(text),
)

const marks = (locale: 'en-US' | 'es-ES' | 'sv-SE') => readNumberMarks(createTestIntl(locale))

// Spanish writes 1234 without a mark, so a four-digit sample wouldn't reveal its separator.
// Swedish groups with a no-break space, which is easily mistaken for a normal one.
test('separators follow the language, even one that does not group four digits', () => {
  expect(marks('en-US')).toEqual({ decimalSeparator: '.', thousandsSeparator: ',' })
  expect(marks('es-ES')).toEqual({ decimalSeparator: ',', thousandsSeparator: '.' })
  expect(marks('sv-SE')).toEqual({ decimalSeparator: ',', thousandsSeparator: '\u00a0' })
})

// An unusable formatter must not break an amount field, so even an exception ends in the default
// marks.
test.each([
  ['gives no text', () => ''],
  ['does not group', () => '1234.5'],
  [
    'throws',
    () => {
      throw new Error('No data')
    },
  ],
])('a number format that %s falls back to a point and a comma', (_, formatNumber) => {
  expect(readNumberMarks({ formatNumber })).toEqual({ decimalSeparator: '.', thousandsSeparator: ',' })
})
