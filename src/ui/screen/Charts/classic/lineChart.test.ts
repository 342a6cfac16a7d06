/*
 * Tests the classic line chart from raw data to placed labels, without rendering anything. `plot`
 * runs the steps in the order the chart needs: axis bounds from both lines, then dimensions, then
 * scales. The grid and label tests work with the pixel positions that result, so changing the
 * padding or the cap radius changes their expected numbers.
 */
import { on } from '@/charts/time/testDates'
import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import { getEntriesPerAxis, getGridXs } from './axisGrid'
import { getSingleLineChartData } from './getSingleLineChartData'
import type { LineChartData, LineChartPoint } from './LineChartData'
import { calculateYAxisBounds, getChartDimensions, getChartScales, nice } from './lineChartScales'
import { placeMarkers } from './placeMarkers'

const silent = { error: jest.fn(), warning: jest.fn() }
const intl = createIntlObject(testIntlConfig('en-US'), silent, { track: jest.fn() })

/**
 * The index of a value is its x, and `markers` is keyed by that same index.
 */
const line = (values: number[], markers: Record<number, string> = {}): LineChartPoint[] =>
  values.map((y, x) => ({ x, y, ...(markers[x] && { marker: markers[x] }) }))

/**
 * A size of 306 by 129 leaves a plot of 306 by 106 after the padding. Inset by the cap radius of
 * 3, x runs from 3 to 303 and y from 103 up to 3.
 */
function plot(primary: LineChartPoint[], secondary: LineChartPoint[] = [], entriesPerAxisLine = 1) {
  const bounds = calculateYAxisBounds([...primary, ...secondary])
  const data: LineChartData = { primary, secondary, entriesPerAxisLine, ...bounds }
  const { chartWidth, chartHeight } = getChartDimensions(306, 129)
  return { data, plot: { ...getChartScales(data, chartWidth, chartHeight), chartWidth, chartHeight } }
}

// The values 500 and 12 share a start time and become 512. Times are counted from the first point,
// so 100 turns into x = 0.
test('the lowest and the highest point are labelled; values with the same timestamp are merged', () => {
  const data = [
    [100, 500],
    [100, 12],
    [200, 512],
    [300, 1_000_000],
  ].map(([startTime = 0, value = 0]) => ({ startTime, endTime: 0, value }))
  expect(getSingleLineChartData(intl, { data, currency: 'usd' })).toEqual([
    { x: 0, y: 512, marker: '$5.12' },
    { x: 100, y: 512 },
    { x: 200, y: 1_000_000, marker: '$10K' },
  ])
  // One point is both the lowest and the highest, and still has one label. The value 512 is in
  // hundredths of a percent.
  expect(getSingleLineChartData(intl, { data: data.slice(2, 3), isPercentage: true })).toEqual([
    { x: 0, y: 512, marker: '5.12%' },
  ])
  expect(getSingleLineChartData(intl, null)).toEqual([])
})

// Both ends move outwards to a multiple of the step. Equal ends come back unchanged, since a range
// of zero has no step.
test.each([
  [3, 47, [0, 50]],
  [120, 980, [100, 1000]],
  [-50, 200, [-50, 200]],
  [12345, 67890, [10000, 70000]],
  [5, 5, [5, 5]],
])('the axis from %i to %i is %j', (min, max, bounds) => {
  expect(nice(min, max)).toEqual(bounds)
})

// Four points stand 100 pixels apart, from 3 to 303. With every second one chosen, indexes 0 and 2
// match, and index 3 is added as the last.
test.each([
  ['one point', 1, 1, [38.25, 76.5, 114.75]],
  ['three points', 3, 1, []],
  ['no grid', 9, 0, []],
  ['four points', 4, 1, [3, 103, 203, 303]],
  ['the last point always has one', 4, 2, [3, 203, 303]],
])('grid lines: %s', (_, count, every, xs) => {
  const { data, plot: scales } = plot(
    line(Array.from({ length: count }, (_value, index) => index)),
    [],
    every,
  )
  expect(getGridXs(data, scales.xScale)).toEqual(xs)
})

// The first and the last day both count, which makes 30 points; 30 / 7 is rounded up to 5.
test('a grid has at most seven gaps', () => {
  expect(getEntriesPerAxis('day', on('2026-06-01 00:00'), on('2026-06-30 14:00'))).toBe(5)
})

const textsOf = (...given: Parameters<typeof plot>) => {
  const { data, plot: scales } = plot(...given)
  return placeMarkers(data, scales).map(({ text }) => text)
}

// The label "low" is 3 * 6 + 12 = 30 wide. Its centre would be at 103 + 10 = 113, but is held at
// 106 - 8 = 98, so its top is 90. The label "high" would start at 285 and is moved left to 270 to
// fit.
test('labels stay inside the chart, above their point or below a negative one', () => {
  const { data, plot: scales } = plot(line([-100, 0, 100], { 0: 'low', 2: 'high' }))
  expect(placeMarkers(data, scales)).toEqual([
    { text: 'low', series: 'primary', x: 0, left: 0, width: 30, top: 90 },
    { text: 'high', series: 'primary', x: 2, left: 270, width: 36, top: -15 },
  ])
})

// In the first case the points are 150 pixels apart, so labels at almost the same height do not
// touch. In the second, x = 50 squeezes the first two points to within 6 pixels of each other.
test('when two labels collide, the lower point keeps its label', () => {
  expect(textsOf(line([10, 10.1, 100], { 0: 'low', 1: 'high' }))).toEqual(['low', 'high'])
  expect(textsOf([...line([10, 11], { 0: 'low', 1: 'high' }), { x: 50, y: 100 }])).toEqual(['low'])
})

// The main line climbs between the second and third points. The label "free" hangs well above its
// flat start, while "crossed" is centred where the climb begins and reaches into it.
test('a comparison label that would cross the main line is dropped', () => {
  const flat = line([0, 0, 100, 100])
  expect(textsOf(flat, line([50, 50, 50, 0], { 0: 'free' }))).toEqual(['free'])
  expect(textsOf(flat, line([20, 10, 20, 20], { 1: 'crossed' }))).toEqual([])
})
