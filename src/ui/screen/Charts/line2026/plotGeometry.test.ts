/*
 * Checks the arithmetic behind the chart without rendering: tick values, x positions, SVG paths
 * and the search for the nearest point.
 */
import { on } from '@/charts/time/testDates'
import { findNearestXValue, normalizePoints, type PlotPoint } from '../plotPoints'
import { getNiceScale, getPlotGeometry } from './plotGeometry'

/**
 * Chart data is in Unix seconds, while a date converts to milliseconds.
 */
const time = (text: string) => Number(on(text)) / 1000

// For -300 to 200, a quarter of the range is 125, which rounds up to a step of 200, and the ends
// move out to multiples of it. For 0 to 2 the step would be 0.5, but whole values raise it to 1.
test.each([
  [
    [0, 1234],
    [0, 500, 1000, 1500],
  ],
  [
    [-300, 200],
    [-400, -200, 0, 200],
  ],
  [
    [0.1, 0.5],
    [0.1, 0.2, 0.3, 0.4, 0.5],
  ],
  [
    [0, 2],
    [0, 1, 2],
  ],
  [[7, 7], [7]],
])('the values %j have lines at %j', (values, ticks) => {
  expect(getNiceScale(values).ticks).toEqual(ticks)
})

test('equal values lie in the middle', () => {
  expect(getNiceScale([0, 0])).toMatchObject({ niceMin: -1, niceMax: 1 })
  expect(getNiceScale([100, 100])).toMatchObject({ niceMin: 90, niceMax: 110 })
})

test('x is measured from the start of the period, in wall-clock time if a zone is given', () => {
  // The clocks go forward on 29 March, so that day lasts 23 hours. The repeated start checks that
  // its values are added up.
  const data = ['2026-03-29 00:00', '2026-03-30 00:00', '2026-03-30 00:00'].map((start) => ({
    startTime: time(start),
    endTime: 0,
    value: 2,
  }))
  expect(normalizePoints(data)).toEqual([
    { x: 0, y: 2 },
    { x: 23 * 3600, y: 4 },
  ])
  const byTheClock = normalizePoints(data, time('2026-03-28 00:00'), 'Europe/Madrid')
  expect(byTheClock.map(({ x }) => x / 3600)).toEqual([24, 48])
})

const points: PlotPoint[] = [
  { x: 0, y: 0 },
  { x: 10, y: 100 },
]

test('an unfinished period ends before the right edge', () => {
  // The duration of 20 puts x = 10 at half the width, and the inset of 1 keeps y between 51 and 1.
  const plot = { primaryPoints: points, comparisonPoints: [], width: 100, height: 52, duration: 20 }
  expect(getPlotGeometry(plot)).toMatchObject({ primary: 'M0 51L50 1', comparison: '' })
  expect(getPlotGeometry({ ...plot, primaryPoints: [] })).toBeNull()
  expect(getPlotGeometry({ ...plot, width: 0 })).toBeNull()
})

test.each([
  [49, 0],
  [50, 0],
  [51, 10],
  [500, 10],
])('a finger at %i of 100 finds the point at %i', (position, x) => {
  // The points lie at 0 and 100, so 50 is a tie, which the earlier one wins.
  expect(findNearestXValue(points, position, (value) => value * 10)).toBe(x)
})
