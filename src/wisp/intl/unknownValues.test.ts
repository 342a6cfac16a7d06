/*
 * Checks through the intl object that values which are not known show as a dash in every listed
 * formatter, in amounts without a currency and in message placeholders.
 */
import { createIntlObject, type IntlObject } from './createIntlObject'
import { testIntlConfig } from './testIntlConfig'

/**
 * One mock serves as both `error` and `warning`, so a report through either is counted.
 */
const error = jest.fn()
const intl = createIntlObject(testIntlConfig('en-US'), { error, warning: error }, { track: jest.fn() })
beforeEach(() => error.mockClear())

const unknowns = [null, undefined, NaN, Infinity, '', '12', 'soon', new Date(NaN)] as never[]

test.each<[name: keyof IntlObject, format: (value: never) => string]>([
  ['formatCurrency', (value) => intl.formatCurrency(value, { currency: 'usd' })],
  ['formatNumber', intl.formatNumber],
  ['formatPercent', intl.formatPercent],
  ['formatBasisPoints', intl.formatBasisPoints],
  ['formatDateTime', intl.formatDateTime],
  ['formatRelativeTime', intl.formatRelativeTime],
])('%s shows a dash for what is unknown and reports it once', (name, format) => {
  // Zero is a known value and must not be caught by a falsy check.
  expect(format(0 as never)).not.toBe('—')
  expect(error).not.toHaveBeenCalled()
  expect(unknowns.map((value) => format(value))).toEqual(unknowns.map(() => '—'))
  // Eight unknown values yield one report. Since each formatter reports once per run, its row here
  // must be the first to give it an unknown value.
  expect(error.mock.calls.map(([problem]) => (problem as Error).message)).toEqual([
    expect.stringContaining(name),
  ])
})

test.each([null, ''])('an amount with the currency %j is unknown', (currency) => {
  expect(intl.formatCurrency(1250, { currency: currency as never })).toBe('—')
})

test('an unknown count in a message is a dash', () => {
  const descriptor = {
    id: 'count',
    defaultMessage: '{days} days, {count, plural, one {# item} other {# items}}',
    translate: false,
  }
  // NaN selects the `other` branch of the plural, and `#` shows the dash too.
  expect(intl.formatMessage(descriptor, { days: NaN, count: NaN })).toBe('— days, — items')
})
