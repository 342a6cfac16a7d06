/*
 * Pins the exact English wording of price texts: plain and recurring amounts, tier summaries, tax
 * suffixes, product descriptions, billing periods and trials. The builders at the top make a
 * complete flat price, and a table row overrides just the fields its case depends on. Since whole
 * strings are compared, a change in message text or currency formatting fails here as well as a
 * change in logic.
 */
import type { ProductFragment } from '@/ui/records/product/productFragment.generated'
import { createTestIntl } from '@wisp/intl/createTestIntl'
import type { PriceFragment } from './priceFragment.generated'
import {
  formatInterval,
  formatPriceInterval,
  formattedLineItemAmount,
  formattedPriceAmount,
  formattedProductDescription,
  getPriceDisplayName,
  getTrialSummary,
} from './priceTexts'

const intl = createTestIntl()

/**
 * Amounts are in cents, so 1500 reads $15.00. The spread comes last so that a case can replace a
 * default, and the cast admits values and missing fields that the fragment type would refuse.
 */
const price = (fields: object = {}) =>
  ({
    id: 'price_1',
    active: true,
    currency: 'usd',
    unitAmount: 1500,
    product: { unitLabel: null },
    recurring: null,
    customUnitAmount: null,
    transformQuantity: null,
    tiers: null,
    tiersMode: null,
    ...fields,
  }) as PriceFragment
const every = (intervalCount: number, interval = 'month') => ({ recurring: { interval, intervalCount } })
/**
 * Just the first tier carries amounts; the two empty ones are there to be counted in "3 graduated
 * tiers". Passing {} as fields leaves recurring null, which makes the text null.
 */
const tiered = (tiersMode: string, flatAmount: number | null, fields: object = every(1)) =>
  price({ tiersMode, tiers: [{ unitAmount: 500, flatAmount }, {}, {}], ...fields })

test.each([
  [price(), '$15.00'],
  [price(every(1)), '$15.00 per unit / month'],
  [price({ ...every(3), product: { unitLabel: 'seat' } }), '$15.00 per seat every 3 months'],
  [price({ ...every(1), transformQuantity: { divideBy: 10 } }), '$15.00 per 10 × unit / month'],
  [price({ customUnitAmount: { preset: 100 } }), 'Customer chooses price'],
  [price({ unitAmount: null }), null],
  [price({ product: null }), null],
  [tiered('graduated', null), '3 graduated tiers from $5.00 / month'],
  [tiered('graduated', 0), '3 graduated tiers from $5.00 per unit + $0.00 / month'],
  [tiered('volume', 200, every(2, 'week')), '3 volume tiers from $5.00 per unit + $2.00 every 2 weeks'],
  [tiered('volume', 200, {}), null],
  [price({ ...every(1), tiersMode: 'volume', tiers: [{ unitAmount: null }] }), null],
])('the amount of price %#', (given, text) => {
  expect(formattedPriceAmount(intl, given)).toBe(text)
  // With no amount and no nickname, the name falls through to the id, price_1.
  expect(getPriceDisplayName({ ...given, nickname: null }, intl)).toBe(text ?? 'price_1')
})

test.each([
  [false, 'exclusive', '$15.00'],
  [true, 'exclusive', '$15.00 (plus tax)'],
  [true, 'inclusive', '$15.00 (tax included)'],
  [true, null, null],
])('a line with automatic tax %s and tax behavior %s', (isAutomaticTaxEnabled, taxBehavior, text) => {
  const lineItem = { price: price({ taxBehavior }) }
  expect(formattedLineItemAmount(intl, lineItem, isAutomaticTaxEnabled)).toBe(text)
})

test.each([
  [[], false, 'No prices'],
  [[price(), price()], false, '2 prices'],
  [[price({ active: false }), price()], false, '$15.00'],
  [[price()], true, 'Multiple prices'],
])('the description of product %#', (data, hasMore, text) => {
  expect(formattedProductDescription(intl, { prices: { data, hasMore } } as unknown as ProductFragment)).toBe(
    text,
  )
})

test('billing periods and trials', () => {
  expect(formatInterval('year', 1, intl)).toBe('Yearly')
  expect(formatInterval('week', 2, intl)).toBe('Every 2 weeks')
  expect(formatPriceInterval('day', 1, intl)).toBe('/ day')
  expect(formatPriceInterval('fortnight', 1, intl)).toBe('')
  const trial = (trialPeriodDays: number | null) =>
    getTrialSummary(price({ recurring: { trialPeriodDays } }), intl)
  // Zero days counts as no trial, and 1 has its own singular message.
  expect([null, 0, 1, 14].map(trial)).toEqual(['No trial', 'No trial', '1 day', '14 days'])
})
