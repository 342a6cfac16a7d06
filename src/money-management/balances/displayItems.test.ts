/*
 * Checks how an account's balances become display rows: first held and incoming money are merged
 * for each currency, then stablecoins are summed into buckets. The cases fix the order of rows,
 * the rounding to the display currency, and what happens with unknown amounts. Both steps are pure
 * functions, so plain values are enough and nothing is mocked.
 */
import {
  bucketCurrencyBalances,
  type BucketDefinition,
  excludePendingBucketDefinitions,
} from './bucketCurrencyBalances'
import { getFinancialAccountDisplayBalances } from './getFinancialAccountDisplayBalances'
import type { MoneyAmount } from './MoneyAmount'

type Held = Record<string, number>
const amounts = (held: Held): MoneyAmount[] =>
  Object.entries(held).map(([currency, value]) => ({ currency, value }))

test.each<[string, Held, Held, object[]]>([
  [
    'what is held comes first',
    { usd: 30_000, eur: -5 },
    { usd: 2_000, gbp: 500 },
    [
      { currency: 'usd', value: 30_000, incoming: 2_000 },
      { currency: 'eur', value: -5 },
      { currency: 'gbp', value: 0, incoming: 500 },
    ],
  ],
  [
    'nothing that is on its way adds nothing',
    { usd: 0 },
    { usd: 0, eur: -3 },
    [{ currency: 'usd', value: 0 }],
  ],
  ['no money, no rows', {}, {}, []],
])('%s', (_what, available, inbound, expected) => {
  // The strict comparison also fails on a key set to undefined, so `incoming` has to be absent
  // when nothing is on its way.
  expect(getFinancialAccountDisplayBalances(amounts(available), amounts(inbound))).toStrictEqual(expected)
})

const definitions: BucketDefinition[] = [
  { bucketId: 'stablecoin-usd', displayCurrency: 'usd', currencies: ['ousd', 'usdc'] },
  { bucketId: 'stablecoin-eur', displayCurrency: 'eur', currencies: ['eurc'] },
]

// The available sum is 1_000_000 + 234_567 = 1_234_567 millionths, or 123.4567 cents, which rounds
// to 123. The eur row shows that a later member joins the bucket without moving it.
test('stablecoins are grouped at the position of the first one, in cents', () => {
  const usdc = { currency: 'usdc', value: 1_000_000, incoming: 500_000 }
  const ousd = { currency: 'ousd', value: 234_567 }
  const items = bucketCurrencyBalances(
    [{ currency: 'usd', value: 2_000 }, usdc, { currency: 'eur', value: 50 }, ousd],
    definitions,
  )
  expect(items).toEqual([
    { type: 'currency', currency: 'usd', value: 2_000 },
    {
      type: 'bucket',
      bucketId: 'stablecoin-usd',
      displayCurrency: 'usd',
      currencies: ['usdc', 'ousd'],
      balances: [usdc, ousd],
      constituentCount: 2,
      aggregatedAvailable: 123,
      aggregatedIncoming: 50,
    },
    { type: 'currency', currency: 'eur', value: 50 },
  ])
})

// Dividing 1_235_000 by 10_000 gives 123.5, which rounds up to 124, and the negative amount
// mirrors it. The -4_999 case gives 0.4999, so it rounds to 0.
test.each([
  [1_234_567, 123],
  [1_235_000, 124],
  [-1_235_000, -124],
  [-4_999, 0],
])('%i millionths of a dollar are %i cents', (value, cents) => {
  expect(bucketCurrencyBalances([{ currency: 'usdc', value }], definitions)).toMatchObject([
    { aggregatedAvailable: cents },
  ])
})

test('a pending currency removes only its own bucket', () => {
  expect(excludePendingBucketDefinitions(definitions, new Set(['usdc']))).toEqual([definitions[1]])
  // With nothing pending, the very same array comes back, not a copy.
  expect(excludePendingBucketDefinitions(definitions, new Set())).toBe(definitions)
})

// The cast lets values through that the types forbid. One of them makes the whole sum NaN, while
// the incoming sum, which has no bad value, stays 0.
test.each([null, '5'])('a bucket with %j among its balances has an unknown sum', (value) => {
  const balances = [
    { currency: 'usdc', value: 1_000_000 },
    { currency: 'ousd', value: value as never },
  ]
  expect(bucketCurrencyBalances(balances, definitions)).toMatchObject([
    { aggregatedAvailable: NaN, aggregatedIncoming: 0 },
  ])
})
