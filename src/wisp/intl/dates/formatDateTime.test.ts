/*
 * Checks which year, zone and fallback text `formatDateTime` chooses, with the clock frozen half
 * an hour before the year ends in UTC. The zones of the first table therefore disagree on the
 * current year. The `reports` mock is shared by the tests, and one of them inspects what it
 * received.
 */
import { testIntlConfig } from '../testIntlConfig'
import type { DateTimeOptions } from '../types'
import { formatDateTime } from './formatDateTime'

const reports = { error: jest.fn(), warning: jest.fn() }
const analytics = { track: jest.fn() }

/**
 * `timeZone` here is the configured zone, which is separate from the one in `options`.
 */
function format(date: Date | number, options: DateTimeOptions, timeZone?: string) {
  return formatDateTime(testIntlConfig('en-GB', {}, timeZone), reports, analytics, date, options)
}

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-12-31T23:30Z') }))
afterEach(() => jest.useRealTimers())

// Both the date and the present are read in the row's zone. In New York 03:00Z on 1 January 2026
// is still 31 December 2025, while the present is in 2026, so the year appears.
test.each([
  // In Madrid it is 2027 already.
  ['2026-12-31T12:00Z', 'Europe/Madrid', '31 Dec 2026'],
  ['2027-01-01T12:00Z', 'Europe/Madrid', '1 Jan'],
  ['2026-12-31T12:00Z', 'UTC', '31 Dec'],
  ['2026-12-31T23:30Z', 'UTC', '31 Dec'],
  ['2026-01-01T03:00Z', 'America/New_York', '31 Dec 2025'],
])('the year of %s is shown in %s when it is not the current one there', (date, timeZone, text) => {
  expect(format(Date.parse(date), { style: 'medium-year?-month-day', timeZone })).toBe(text)
})

test('Etc/Unknown means UTC; without a zone the configured one is used', () => {
  const date = new Date('2026-06-01T12:00Z')
  expect(format(date, { style: 'short-time', timeZone: 'Etc/Unknown' })).toBe('12:00')
  expect(format(date.getTime(), { style: 'short-time' }, 'Asia/Tokyo')).toBe('21:00')
})

test('a zone without data is reported and, while developing, thrown', () => {
  expect(() => format(0, { timeZone: 'Mars/Olympus' })).toThrow('Mars/Olympus')
  expect(reports.error).toHaveBeenCalledWith(
    expect.objectContaining({ name: 'IntlUnsupportedTimeZoneError', timeZone: 'Mars/Olympus' }),
    { project: 'wisp_core' },
  )
  const environment = jest.replaceProperty(process, 'env', { ...process.env, NODE_ENV: 'production' })
  expect(format(0, { timeZone: 'Mars/Olympus' })).toBe('')
  environment.restore()
})
