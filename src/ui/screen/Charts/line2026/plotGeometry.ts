import { buildLinePath, type PlotPoint } from '../plotPoints'
import { createScale, niceStep, spanFrom } from '../scales'

const TARGET_TICKS = 5

/** Half the line width, so that the highest and the lowest value are not clipped. */
const VERTICAL_INSET = 1

export function getXAxisBounds(points: readonly PlotPoint[], duration?: number) {
  const xs = points.map(({ x }) => x)
  return {
    minimum: Math.min(0, ...xs),
    maximum: Math.max(...xs, ...(duration === undefined ? [] : [duration])),
  }
}

export function getNiceScale(values: readonly number[]) {
  const [min, max] = [Math.min(...values), Math.max(...values)]
  if (min === max) {
    const pad = Math.max(Math.abs(min) * 0.1, 1)
    return { niceMin: min - pad, niceMax: max + pad, ticks: [min] }
  }
  const step = niceStep((max - min) / (TARGET_TICKS - 1))
  // Integer values (counts, cents) get integer ticks.
  const wholeStep = values.every(Number.isInteger) ? Math.max(1, step) : step
  const niceMin = Math.floor(min / wholeStep) * wholeStep
  const niceMax = Math.ceil(max / wholeStep) * wholeStep
  const count = Math.round((niceMax - niceMin) / wholeStep) + 1
  const ticks = Array.from({ length: count }, (_, index) => roundOff(niceMin + index * wholeStep))
  return { niceMin, niceMax, ticks }
}

/** Removes floating-point error, as in 0.1 + 0.2. */
const roundOff = (value: number) => Math.round(value * 1e10) / 1e10

type Plot = {
  primaryPoints: readonly PlotPoint[]
  comparisonPoints: readonly PlotPoint[]
  width: number
  height: number
  /** The length of the whole period. An unfinished period leaves room on the right. */
  duration: number | undefined
}

/** Null while there is nothing to draw or no room for it. */
export function getPlotGeometry({ primaryPoints, comparisonPoints, width, height, duration }: Plot) {
  const points = [...primaryPoints, ...comparisonPoints]
  if (points.length === 0 || width <= 0 || height <= 0) return null
  const { minimum, maximum } = getXAxisBounds(points, duration)
  const { niceMin, niceMax, ticks } = getNiceScale(points.map(({ y }) => y))
  const xScale = createScale(spanFrom(minimum, maximum), [0, width])
  const yScale = createScale([niceMin, niceMax], [height - VERTICAL_INSET, VERTICAL_INSET])
  return {
    xScale,
    yScale,
    gridLines: ticks.map((value) => ({ value, y: yScale(value) })),
    primary: buildLinePath(primaryPoints, xScale, yScale),
    comparison: buildLinePath(comparisonPoints, xScale, yScale),
  }
}

export type PlotGeometry = NonNullable<ReturnType<typeof getPlotGeometry>>
