/*
 * Tests the functions that turn an event into a row: its title, subtitle, detail params and
 * target, its time, and its place in a day's section. They are called directly, without rendering,
 * and receive the time, locale and formatters as arguments, so the results don't depend on the
 * machine's clock. The last group works in New York time just after midnight, where a few minutes
 * separate two days and two years.
 */
import { createIntlObject, ZonedDate } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import { formatRelativeTime } from './formatRelativeTime'
import { getNavigationTarget } from './getNavigationTarget'
import { groupByDate } from './groupByDate'
import { mapEventToActivityItem } from './mapEventToActivityItem'
import type { RecentActivityItem } from './RecentActivityItem'

const silent = { error: jest.fn(), warning: jest.fn() }
const intl = createIntlObject(testIntlConfig('en-US'), silent, { track: jest.fn() })
/**
 * Noon UTC on 1 January 2026 in milliseconds; months count from zero here.
 */
const now = Date.UTC(2026, 0, 1, 12)
const day = 86_400

/**
 * Maps a single event with the real English formatters. No list of loaded events is passed, so a
 * refund can't be compared with earlier ones.
 */
const map = (type: string, object: unknown, customerEmail: string | null = null, locale = 'en-US') =>
  mapEventToActivityItem(
    { id: 'evt_1', type, created: 1, customerEmail, data: { object } },
    (amount, currency) => intl.formatCurrency(amount, { currency }),
    intl.formatMessage,
    locale,
    now,
  )

const dollars = (amount: number) => ({ id: 'x_1', amount, currency: 'usd' })
/**
 * Event times are in Unix seconds, so the milliseconds are divided before three days are added.
 */
const trialEnd = now / 1000 + 3 * day

// Covers complete and sparse objects. A missing amount or an empty reason drops out of the title
// without leaving a gap or brackets, an empty nickname gives way to the plan's name, and an
// unknown type is shown as it is. A refund ignores the charge's amount and shows one only if the
// refunded amount is known.
test.each<[string, object, string]>([
  ['charge.succeeded', dollars(5000), '$50.00 payment received'],
  ['charge.succeeded', {}, 'Payment received'],
  ['charge.failed', { ...dollars(5000), failure_message: 'No funds' }, '$50.00 payment failed (No funds)'],
  ['charge.refunded', dollars(5000), 'Refund issued'],
  ['charge.refunded', { ...dollars(1707), amount_refunded: 1707 }, '$17.07 refund issued'],
  ['charge.dispute.created', { ...dollars(5000), reason: '' }, '$50.00 dispute opened'],
  [
    'charge.dispute.closed',
    { ...dollars(5000), status: 'won', reason: 'fraud' },
    '$50.00 dispute won (fraud)',
  ],
  ['charge.dispute.closed', { ...dollars(5000), status: 'warning_closed' }, '$50.00 dispute closed'],
  ['customer.subscription.created', { plan: { nickname: '', name: 'Gold' } }, 'Subscription started (Gold)'],
  [
    'customer.subscription.trial_will_end',
    { trial_end: trialEnd, plan: { nickname: 'Gold', name: 'g' } },
    'Trial ending in 3 days (Gold)',
  ],
  ['customer.subscription.trial_will_end', { plan: { name: 'Gold' } }, 'Trial ending (Gold)'],
  ['invoice.paid', { amount_due: 1000, currency: 'usd' }, '$10.00 invoice paid'],
  ['payout.failed', { ...dollars(5000), failure_message: 'Closed' }, '$50.00 payout failed (Closed)'],
  ['topup.created', dollars(5000), '$50.00 topup.created'],
  ['topup.created', {}, 'topup.created'],
])('%s of %j reads "%s"', (type, object, title) => {
  expect(map(type, object).title).toBe(title)
})

// A refund passes the full 5000 of its charge, not the 1000 refunded, because the row opens the
// payment. A null e-mail is left out, and with no values at all there are no params.
test.each([
  ['charge.refunded', { ...dollars(5000), amount_refunded: 1000 }, { amount: 5000, currency: 'usd' }],
  ['invoice.paid', { amount_due: 1000, currency: 'usd' }, { amount: 1000, currency: 'usd' }],
  ['customer.created', { name: 'Ada', email: null }, { name: 'Ada' }],
  ['customer.created', {}, undefined],
])('%s %j passes %j to the detail screen', (type, object, detailParams) => {
  expect(map(type, object).detailParams).toEqual(detailParams)
})

// The refunded amount on a charge is a running total, so one refund's own share is the difference
// from the total before it.
test('each partial refund shows its own amount, once nothing before it can be missing', () => {
  const charge = { ...dollars(10_000), created: 1 }
  const refund = (created: number, amount_refunded: number) => ({
    id: `evt_${created}`,
    type: 'charge.refunded',
    created,
    customerEmail: null,
    data: { object: { ...charge, amount_refunded } },
  })
  // Newest first, as totals of 10,000, 3000 and 1000: the shares are 7000, 2000 and, if nothing
  // came before, 1000.
  const refunds = [refund(4, 10_000), refund(3, 3000), refund(2, 1000)]
  const payment = { ...refund(1, 0), type: 'charge.succeeded' }
  // Maps the same three refunds each time; only the loaded events that they can be compared with
  // differ.
  const titles = (loaded: typeof refunds) =>
    refunds.map((event) => {
      const formatMoney = (amount: number, currency: string) => intl.formatCurrency(amount, { currency })
      return mapEventToActivityItem(event, formatMoney, intl.formatMessage, 'en-US', now, loaded).title
    })
  const later = ['$70.00 refund issued', '$20.00 refund issued']
  // An older refund might not be loaded yet, so the earliest one can't tell whether its 1000 is
  // all its own and shows no amount.
  expect(titles(refunds)).toEqual([...later, 'Refund issued'])
  // With the charge's own payment event loaded, no earlier refund can be missing, so the first
  // share is known to be $10.00.
  expect(titles([...refunds, payment])).toEqual([...later, '$10.00 refund issued'])
})

const bank = { bank_name: 'Hudson', last4: '6789' }

// A payout is described by its bank, but only if both the name and the last digits are there.
// Other events use the customer's e-mail and ignore a destination.
test.each([
  ['charge.succeeded', {}, 'ada@example.com', 'ada@example.com'],
  ['payout.paid', { destination: bank }, '', 'Hudson \u30FB 6789'],
  ['payout.paid', { destination: { bank_name: 'Hudson' } }, null, null],
  ['charge.succeeded', { destination: bank }, null, null],
])('%s %j with the e-mail "%s" has the subtitle "%s"', (type, object, email, subtitle) => {
  expect(map(type, object, email).subtitle).toBe(subtitle)
})

// Only the relative time follows the locale passed here. The messages around it still come from
// the English formatter, hence the partial matches.
test('a relative time uses the app’s language, or falls back to English', () => {
  const title = (locale: string) =>
    map('customer.subscription.trial_will_end', { trial_end: trialEnd }, null, locale).title
  expect(title('de-DE')).toContain('in 3 Tagen')
  // Both Spanish locales share one set of date texts.
  expect(title('es-419')).toBe(title('es-ES'))
  expect(title('ko-KR')).toContain('in 3 days')
})

test.each([
  ['charge.dispute.closed', 'dispute'],
  ['charge.refunded', 'payment'],
  ['vigilo.early_fraud_warning.created', 'payment'],
  ['customer.subscription.deleted', 'subscription'],
  ['customer.created', 'customer'],
  ['customer.updated', undefined],
  ['invoice.paid', 'invoice'],
  ['payout.failed', 'payout'],
])('%s opens the %s', (type, objectType) => {
  // The function returns null for a type without a screen; the optional chaining turns that into
  // the undefined of the table.
  expect(getNavigationTarget(type)?.objectType).toBe(objectType)
})

// The warning's own id is not a payment's, so without a charge the row must open nothing instead
// of falling back to that id.
test('a fraud warning opens the charge that it warns of', () => {
  const type = 'vigilo.early_fraud_warning.created'
  expect(map(type, { id: 'issfr_1', charge: 'ch_1' }).objectId).toBe('ch_1')
  expect(map(type, { id: 'issfr_1' }).objectId).toBeNull()
})

describe('at five past midnight on New Year’s Day in New York', () => {
  const zone = 'America/New_York'
  // Turns a wall-clock time in the zone into Unix seconds, with months counted from 1. The date is
  // set before the hour, so the hour is applied on the right day.
  const at = (year: number, month: number, date: number, hour = 0, minute = 0) => {
    const time = new ZonedDate(0, zone)
    time.setFullYear(year, month - 1, date)
    time.setHours(hour, minute, 0, 0)
    return time.getTime() / 1000
  }
  beforeEach(() => jest.useFakeTimers({ now: at(2026, 1, 1, 0, 5) * 1000 }))
  afterEach(() => jest.useRealTimers())

  // The cast is enough because grouping reads only the timestamp, and the assertions only the id.
  const item = (id: string, timestamp: number) => ({ id, timestamp }) as RecentActivityItem

  test('today’s events show a relative time, yesterday’s the time of day', () => {
    expect(formatRelativeTime(at(2026, 1, 1), intl, zone, Date.now())).toBe('5 minutes ago')
    // Only ten minutes ago, yet on the previous calendar day, so the time of day is shown. The
    // pattern accepts any kind of space before PM.
    expect(formatRelativeTime(at(2025, 12, 31, 23, 55), intl, zone, Date.now())).toMatch(/^11:55\sPM$/)
    expect(formatRelativeTime(at(2025, 12, 31, 23, 55), intl, zone, Date.now(), true)).toContain('Dec 31')
  })

  test('each day has one section, at the position of its first item', () => {
    // Item c comes after b but belongs to the same day as a, so it joins the first section instead
    // of starting a second one for today.
    const items = [
      item('a', at(2026, 1, 1)),
      item('b', at(2025, 12, 31, 23)),
      item('c', at(2026, 1, 1, 0, 1)),
      item('d', at(2025, 3, 1, 9)),
    ]
    const sections = groupByDate(items, intl, zone, Date.now())
    expect(sections.map(({ data }) => data.map(({ id }) => id).join(''))).toEqual(['ac', 'b', 'd'])
    // The last title includes the year because 2025 is no longer the current one.
    expect(sections.map(({ title }) => title)).toEqual([
      'Today',
      'Yesterday',
      expect.stringMatching(/Saturday.*March 1.*2025/),
    ])
  })
})
