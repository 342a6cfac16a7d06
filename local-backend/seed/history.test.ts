import { balanceOf, netOf } from '../ledger/ledger'
import { seedLedger } from './history'

const now = Date.UTC(2026, 5, 15, 18) / 1000
const story = {
  seed: 7,
  currency: 'usd',
  timeZone: 'America/New_York',
  days: 90,
  paymentsADay: 8,
  customers: 20,
}

test('every cent is in one payout or still in the balance', () => {
  const ledger = seedLedger(story, now)
  const { available, pending } = balanceOf(ledger, now)
  const earned = ledger.payments.reduce((sum, payment) => sum + netOf(payment), 0)
  const paidOut = ledger.payouts.reduce((sum, payout) => sum + payout.amount, 0)
  expect(ledger.payments.length).toBeGreaterThan(300)
  expect(paidOut + available + pending).toBe(earned)
})

test('the same seed tells the same story, and nothing in it lies in the future', () => {
  const ledger = seedLedger(story, now)
  expect(seedLedger(story, now)).toEqual(ledger)
  expect(Math.max(...ledger.payments.map((payment) => payment.created))).toBeLessThanOrEqual(now)
})
