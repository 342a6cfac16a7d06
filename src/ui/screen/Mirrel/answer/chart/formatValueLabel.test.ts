/*
 * Checks axis labels in US English for money, percentages and plain numbers.
 */
import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@/wisp/intl/testIntlConfig'
import { formatValueLabel } from './formatValueLabel'

/**
 * Turns any error, warning or tracking call of the intl object into a failed test, so that no
 * label passes by way of a silent fallback.
 */
const fail = (error: unknown) => {
  throw error
}
const intl = createIntlObject(testIntlConfig('en-US'), { error: fail, warning: fail }, { track: fail })

const money = (currencyCode?: string) => ({ yAxis: { format: { type: 'currency', currencyCode } } })

// The first amount is 1,234,500 cents, or 12,345 dollars, while yen have no minor unit.
test.each([
  [1_234_500, money('usd'), '$12.3K'],
  [-99_900, money('USD'), '-$999'],
  [12_345, money('jpy'), '¥12.3K'],
  // Not a code that a bank knows, but with digits of its own.
  [12_000_000, money('usdc'), '12'],
  [1_234, money(), '1K'],
  [45, { yAxisUnit: '%' }, '45%'],
  [45, { yAxisUnit: '%', yAxis: { format: { type: 'number' } } }, '45'],
  [1_600_000, { yAxis: null }, '2M'],
])('%s with %j reads %s', (value, content, label) => {
  expect(formatValueLabel(intl, value, content)).toBe(label)
})
