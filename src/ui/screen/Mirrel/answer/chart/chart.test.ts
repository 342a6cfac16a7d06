/*
 * Checks the way from raw content to positions: first which records and fields survive, then where
 * bars and labels land. The expected numbers follow from a plot 132 high that ends at y 148 and at
 * x 304.
 */
import { readChartData } from './chartData'
import { createScales, placeBars, placeCategoryLabels } from './chartGeometry'

test('only usable values, series and categories are drawn', () => {
  const values = [
    { day: 'Mon', net: 5, fees: '1.5', note: 'x' },
    { day: null, net: 9, refunds: 1 },
    { day: 'Tue', net: 'n/a', fees: true },
    { day: 3, net: '', ['__proto__']: 4 },
    'not a record',
  ]
  // The record without a day and the one for "Tue", which has no usable value, give no category,
  // so the day 3 moves up to index 1. Its blank net counts as 0, while "n/a", true and "x" count
  // as nothing.
  expect(readChartData({ xAxisKey: 'day', dataKeys: ['net', 'fees', 'note', 'refunds', 7], values })).toEqual(
    {
      categories: ['Mon', '3'],
      series: [
        {
          name: 'net',
          points: [
            { category: 0, value: 5 },
            { category: 1, value: 0 },
          ],
        },
        { name: 'fees', points: [{ category: 0, value: 1.5 }] },
        // Its one value has no category, but it keeps its colour and its place.
        { name: 'refunds', points: [] },
      ],
    },
  )
  expect(readChartData({ dataKeys: 'net', values: null })).toEqual({ categories: [], series: [] })
})

const labels = (longest: string) => ({ values: [longest, '0'], textScale: 1, hasBars: true })

const chartOf = (...values: number[]) => ({
  categories: values.map(String),
  series: [{ name: 'net', points: values.map((value, category) => ({ category, value })) }],
})

// Checks the second bar. For 10 and 5, the 5 lies at 148 - 0.5 * 132 = 82. For the last pair the
// span overflows to Infinity, so each value divides to zero and lands on 148 instead of NaN.
test.each([
  ['rise from zero', [10, 5], { y: 82, height: 66 }],
  ['hang from zero', [-10, -5], { y: 16, height: 66 }],
  ['are one high for nothing', [0, 0], { y: 148, height: 1 }],
  ['have a place whatever the values', [-1e308, 1e308], { y: 148, height: 1 }],
])('bars %s', (_name, values, bar) => {
  const data = chartOf(...values)
  expect(placeBars(data, 0, createScales(data, labels('10')))[1]).toMatchObject(bar)
})

test('a single category stands in the middle of the plot', () => {
  const data = chartOf(1)
  const scales = createScales(data, labels('1'))
  // The plot runs from 40 to 304, with its middle at 172. The group has its full width of 32, so
  // the bar starts at 172 - 16 = 156.
  expect(scales.x(0)).toBe(172)
  expect(placeBars(data, 0, scales)).toMatchObject([{ x: 156, width: 31 }])
})

test('value labels push the plot aside, and category labels never overlap', () => {
  // Eleven characters of 6 after a start of 8 make 74, more than the least margin of 40.
  expect(createScales(chartOf(1, 2), { ...labels('1,23 Mio. €'), hasBars: false }).x(0)).toBe(74)
  const days = Array.from({ length: 30 }, (_, day) => `2026-12-${day + 10}`)
  const scales = createScales(chartOf(...days.map((_, day) => day)), labels('30'))
  // Places lie about 9 apart and a label is 50 wide, so the first one covers the other four that
  // could have had one.
  expect(placeCategoryLabels(days, scales, 1)).toHaveLength(1)
  expect(placeCategoryLabels(['fourteen chars'], { x: () => 172 }, 1)).toEqual([
    { text: 'fourteen ...', x: 172 },
  ])
})
