/*
 * Checks the charge texts and plan titles through the exported functions, so currency choice, tier
 * arithmetic and formatting are tested together. Amounts are in cents: 1000 reads as $10.00.
 */
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { calculatePriceChargeSummary, getSubscriptionTitle } from './subscriptionItemTexts'

const intl = createTestIntl()
const monthly = { interval: 'month', intervalCount: 1, usageType: null, trialPeriodDays: null }
const tier = (upTo: number | null, unitAmount: number | null, flatAmount: number | null = null) => ({
  upTo,
  unitAmount,
  flatAmount,
})
const flat = { billingScheme: 'per_unit', unitAmount: 1000 }
/**
 * Seven units cost 5 × 100 + 500 in the first tier and 2 × 80 in the second: 1160, or $11.60.
 */
const graduated = {
  billingScheme: 'tiered',
  tiersMode: 'graduated',
  tiers: [tier(5, 100, 500), tier(null, 80)],
}
/**
 * Seven units pass the bound of 5, so all of them take the second tier: 7 × 80 + 200 = 760.
 */
const volume = { billingScheme: 'tiered', tiersMode: 'volume', tiers: [tier(5, 100), tier(null, 80, 200)] }
const inEuros = { ...flat, currency: 'eur' }

test.each([
  ['several units', 3, flat, '$30.00 / month'],
  ['no quantity', null, flat, '$0.00 / month'],
  [
    'a bucket that has been started',
    101,
    { ...flat, transformQuantity: { divideBy: 100 } },
    '$20.00 / month',
  ],
  ['a one-time price', 1, { ...flat, recurring: null }, '$10.00 One-time'],
  ['several months', 1, { ...flat, recurring: { ...monthly, intervalCount: 3 } }, '$10.00 every 3 months'],
  ['graduated tiers', 7, graduated, '$11.60 / month'],
  ['graduated tiers without a unit', 0, graduated, '$0.00 / month'],
  ['volume tiers', 7, volume, '$7.60 / month'],
  ['another currency', 2, { ...inEuros, currencyOptions: { usd: { unit_amount: 300 } } }, '$6.00 / month'],
  ['a currency that the price lacks', 2, inEuros, '— / month'],
])('the charge for %s', (_, quantity, fields, text) => {
  // The case's fields are spread last, so they replace these defaults; a case names only what it
  // changes.
  const price = {
    currency: 'usd',
    currencyOptions: null,
    recurring: monthly,
    tiers: null,
    tiersMode: null,
    transformQuantity: null,
    unitAmount: null,
    ...fields,
  }
  expect(calculatePriceChargeSummary({ quantity, price }, 'usd', intl)).toBe(text)
})

test.each([
  [[1], 'Plan 0'],
  [[1, 3], 'Plan 0 and 3 × Plan 1'],
  [[1, 1, 1, 1], 'Plan 0 and 3 more'],
  [[], undefined],
])('the title of a subscription to %j units of its plans', (quantities, title) => {
  const data = quantities.map((quantity, index) => {
    const id = String(index)
    return { id, quantity, price: null, plan: { id, name: `Plan ${id}` } }
  })
  // A null `totalCount` makes the title fall back on the number of loaded items.
  expect(getSubscriptionTitle({ data, totalCount: null }, intl)).toBe(title)
})
