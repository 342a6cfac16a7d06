/*
 * Times 5,000 amounts and dates through the app's own formatting against two formatters of the
 * platform. Both sides are set up once, outside the clock. `compare` then runs them in turn for 25
 * rounds, of which the first 5 warm up.
 */
import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import { compare, report, time } from './report'

const count = 5000
const start = Date.UTC(2026, 0, 1)
const minute = 60_000

/** What a kept formatter of the platform takes for the same texts. */
test('amounts and dates', async () => {
  const reports = { error: jest.fn(), warning: jest.fn() }
  const intl = createIntlObject(testIntlConfig('en-US'), reports, { track: jest.fn() })
  const money = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' })
  const moment = new Intl.DateTimeFormat('en-US', {
    dateStyle: 'medium',
    timeStyle: 'short',
    timeZone: 'UTC',
  })
  const repeat = (format: (index: number) => void) => () =>
    time(() => {
      for (let index = 0; index < count; index++) format(index)
    })
  report({
    what: `${count.toLocaleString('en')} amounts and dates`,
    unit: 'ms',
    ...(await compare(
      25,
      repeat((index) => {
        // The app's side takes cents and the platform's dollars: for index 3 that is 303 against
        // 3.03, both $3.03.
        intl.formatCurrency(index * 101, { currency: 'usd' })
        intl.formatDateTime(start + index * minute, {
          style: 'medium-year-month-day-time',
          timeZone: 'UTC',
        })
      }),
      repeat((index) => {
        money.format(index * 1.01)
        moment.format(start + index * minute)
      }),
    )),
  })
})
