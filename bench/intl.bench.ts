import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import { median, report } from './report'

const count = 10_000
const start = Date.UTC(2026, 0, 1)
const minute = 60_000

/** What a kept formatter of the platform takes for the same texts. */
test('amounts and dates', () => {
  const reports = { error: jest.fn(), warning: jest.fn() }
  const intl = createIntlObject(testIntlConfig('en-US'), reports, { track: jest.fn() })
  const money = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' })
  const moment = new Intl.DateTimeFormat('en-US', {
    dateStyle: 'medium',
    timeStyle: 'short',
    timeZone: 'UTC',
  })
  const time = (format: (index: number) => void) => {
    const begun = performance.now()
    for (let index = 0; index < count; index++) format(index)
    return performance.now() - begun
  }
  const ours: number[] = []
  const native: number[] = []
  for (let round = 0; round < 15; round++) {
    ours.push(
      time((index) => {
        intl.formatCurrency(index * 101, { currency: 'usd' })
        intl.formatDateTime(start + index * minute, { style: 'medium-year-month-day-time', timeZone: 'UTC' })
      }),
    )
    native.push(
      time((index) => {
        money.format(index * 1.01)
        moment.format(start + index * minute)
      }),
    )
  }
  report({
    what: `${count.toLocaleString('en')} amounts and dates`,
    ours: median(ours),
    baseline: median(native),
    unit: 'ms',
    atMost: 3,
  })
})
