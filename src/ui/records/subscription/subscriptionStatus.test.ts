/*
 * Runs the badge label, badge type and description over the same subscription, so that a row shows
 * where the three differ, as when cancelAtPeriodEnd changes the description but not the badge.
 */
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { getStatusBadgeLabel, getStatusBadgeType, getStatusDescription } from './subscriptionStatus'

const intl = createTestIntl()
/**
 * Months count from 0, so 2 is March; dividing by 1000 gives the seconds that the code expects.
 * Noon UTC keeps the day at 5 in time zones up to 11 hours away.
 */
const march = Date.UTC(2030, 2, 5, 12) / 1000
const april = Date.UTC(2030, 3, 5, 12) / 1000
const blank = { cancelAt: null, cancelAtPeriodEnd: false, currentPeriodEnd: april, trialEnd: null }

test.each([
  [{ status: 'active' }, 'Active', 'positive', 'Active'],
  [{ status: 'active', cancelAt: march }, 'Cancels Mar 5', 'neutral', 'Cancels Mar 5, 2030'],
  [{ status: 'active', cancelAtPeriodEnd: true }, 'Active', 'positive', 'Cancels Apr 5, 2030'],
  [
    { status: 'trialing', trialEnd: april, cancelAt: march },
    'Trialing',
    'info',
    'Free trial ends Apr 5, 2030',
  ],
  [
    { status: 'trialing', trialEnd: april, cancelAt: march, cancelAtPeriodEnd: true },
    'Trialing',
    'info',
    'Cancels Mar 5, 2030',
  ],
  [{ status: 'paused', trialEnd: march }, 'Paused', 'neutral', 'Free trial ended Mar 5, 2030 • Paused'],
  [{ status: 'past_due' }, 'Past due', 'negative', 'Past due'],
  [{ status: 'frozen' }, 'frozen', 'neutral', 'frozen'],
  [{ status: '' }, null, 'neutral', ''],
])('%j has its badge and description', (fields, ...expected) => {
  const subscription = { ...blank, ...fields }
  expect([
    getStatusBadgeLabel(subscription, intl),
    getStatusBadgeType(subscription),
    getStatusDescription(subscription, intl),
  ]).toEqual(expected)
})
