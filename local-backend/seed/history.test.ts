/*
 * Checks that seeded ledgers add up, repeat exactly and look plausible at many moments. The first
 * tests call seedLedger with fixed options and a fixed time; the bakery tests go through
 * createScenario, which takes its time from a mocked clock. Each test builds its own ledger, so a
 * booking made in one cannot reach another.
 */
import { day, intervalsOf } from '../calendar'
import { balanceOf, netOf } from '../ledger/balances'
import { bankPayments, cardPayments, countsInBalances, payoutAmountOf } from '../ledger/entries'
import { entriesOf, type Ledger } from '../ledger/ledger'
import { bookRefund, isRefundable, netOfPayment } from '../ledger/payments'
import { activityIn, figures } from '../reports/figures'
import { bakeryCatalog } from './catalogs'
import { seedLedger } from './history'
import { createScenario } from './scenario'

/**
 * Months count from zero, so this is 15 June, 18:00 UTC or 14:00 in New York, in seconds.
 */
const now = Date.UTC(2026, 5, 15, 18) / 1000
const options = {
  seed: 7,
  currency: 'usd',
  timeZone: 'America/New_York',
  catalog: bakeryCatalog,
  days: 90,
  paymentsADay: 24,
  customers: 20,
}

// Gives Date.now back after the bakery tests, which replace it.
afterEach(() => jest.restoreAllMocks())

test('every cent is in one payout or still in the balance', () => {
  const ledger = seedLedger(options, now)
  const { available, incoming } = balanceOf(ledger, { kind: 'payments' }, 'usd', now)
  const earned = entriesOf(ledger, 'payment').reduce((sum, payment) => sum + netOfPayment(payment), 0)
  const toppedUp = netOf(entriesOf(ledger, 'topup'))
  // The fee is added because it leaves the balance together with the payout.
  const paidOut = entriesOf(ledger, 'payout')
    .filter(countsInBalances)
    .reduce((sum, payout) => sum + payoutAmountOf(payout) + payout.fee, 0)
  // Without any payout, the equation below would prove nothing about them.
  expect(paidOut).toBeGreaterThan(0)
  expect(paidOut + available + incoming).toBe(earned + toppedUp)
})

test('an automatic payout is the sum of its entries, also after one of them is refunded', () => {
  const ledger = seedLedger(options, now)
  // The payment must already belong to a payout, or the refund would not put the recorded amounts
  // to the test.
  const paidOut = entriesOf(ledger, 'payment').find((payment) => payment.payoutId && isRefundable(payment))
  bookRefund(ledger, paidOut!, { amount: 100, reason: null })
  const payouts = entriesOf(ledger, 'payout').filter(({ automatic }) => automatic)
  const sums = payouts.map(({ id }) => netOf(ledger.entries.filter(({ payoutId }) => payoutId === id)))
  expect(sums).toEqual(payouts.map(({ amount }) => amount))
})

test('the same seed gives the same entries, and none is in the future', () => {
  const list = ({ entries }: Ledger) => entries.map(({ id, created, amount }) => ({ id, created, amount }))
  const entries = list(seedLedger(options, now))
  // The ledger is built a second time from scratch; only id, time and amount are compared.
  expect(list(seedLedger(options, now))).toEqual(entries)
  expect(Math.max(...entries.map(({ created }) => created))).toBeLessThanOrEqual(now)
})

describe('the bakery', () => {
  function bakeryAt(time: number): Ledger {
    // The clock must be set before the scenario is created. Date.now is in milliseconds, the
    // ledger in seconds.
    jest.spyOn(Date, 'now').mockReturnValue(time * 1000)
    return createScenario('').owner.memberships[0]!.business.ledger(false)
  }

  test('is within 35% of the same time yesterday, at every quarter hour of half a year', () => {
    const ledger = bakeryAt(now)
    const volume = (start: number, seconds: number) =>
      figures.gross_volume(activityIn(ledger, { start, end: start + seconds }))
    const starts = intervalsOf({ start: now - 180 * day, end: now - day }, 'day', ledger.timeZone).map(
      ({ start }) => start,
    )
    // Dropping the first day shifts the index by one, so starts[index] is the day before start.
    // The last of the 92 steps is 81,901 seconds, or 22:45:01, which still fits in the 23 hours of
    // a day when the clocks go forward.
    const changes = starts.slice(1).flatMap((start, index) =>
      Array.from({ length: 92 }, (_, quarter) => {
        const seconds = 1 + quarter * 900
        // A volume of zero yesterday would give Infinity or NaN, and either one fails the test.
        return Math.abs(volume(start, seconds) / volume(starts[index]!, seconds) - 1)
      }),
    )
    expect(Math.max(...changes)).toBeLessThan(0.35)
  })

  // Steps of 25 days and 5 hours reach every weekday, both seasons and all times of day.
  const times = Array.from({ length: 14 }, (_, step) => new Date((now + step * (25 * day + 5 * 3600)) * 1000))
  test.each(times)('has one dispute to respond to, and money available and incoming, on %p', (date) => {
    const time = date.getTime() / 1000
    const ledger = bakeryAt(time)
    const open = entriesOf(ledger, 'dispute').filter(
      ({ disputeStatus }) => disputeStatus === 'needs_response',
    )
    // Comparing with a list of one demands exactly one open dispute as well as valid dates.
    expect(open.map(({ created, respondBy }) => created <= time && respondBy > time)).toEqual([true])
    const { available, incoming } = balanceOf(ledger, { kind: 'payments' }, 'usd', time)
    expect(Math.min(available, incoming)).toBeGreaterThan(0)
    // Card and bank money are checked apart, so plenty of one cannot hide a lack of the other. The
    // bound is 200 dollars in cents.
    const payable = [cardPayments, bankPayments].map(
      (source) => balanceOf(ledger, source, 'usd', time).available,
    )
    expect(Math.min(...payable)).toBeGreaterThan(200_00)
  })
})
