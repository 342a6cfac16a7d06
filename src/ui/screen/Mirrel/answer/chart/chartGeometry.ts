import type { ChartData, ChartSeries } from './chartData'

export const drawing = { width: 320, height: 180 }
export const plot = { left: 40, right: 304, top: 16, bottom: 148 }
const plotWidth = plot.right - plot.left
const plotHeight = plot.bottom - plot.top

const labelledCategories = 5
const longestLabel = 10
/** About the width of a character in a category label. */
const characterWidth = 5

/** The scales always include zero. */
export function createScales({ categories, series }: ChartData) {
  const values = series.flatMap(({ points }) => points.map(({ value }) => value))
  const min = Math.min(0, ...values)
  const max = Math.max(0, ...values)
  const span = max - min || 1
  const steps = categories.length - 1
  return {
    min,
    max,
    x: (category: number) =>
      steps === 0 ? plot.left + plotWidth / 2 : plot.left + (category / steps) * plotWidth,
    y: (value: number) => plot.bottom - ((value - min) / span) * plotHeight,
  }
}

export type Scales = ReturnType<typeof createScales>

/** Bars of one category stand side by side, around its place on the axis. */
export function placeBars({ categories, series }: ChartData, index: number, { x, y }: Scales) {
  const group = Math.min(32, Math.max(8, (plotWidth / categories.length) * 0.65))
  const band = group / series.length
  const offset = series.length === 1 ? 0 : index * band - group / 2 + band / 2
  return pointsOf(series[index]).map(({ category, value }) => ({
    category,
    x: x(category) + offset - band / 2,
    y: Math.min(y(value), y(0)),
    width: Math.max(3, band - 1),
    height: Math.max(1, Math.abs(y(0) - y(value))),
  }))
}

const pointsOf = (series: ChartSeries | undefined) => series?.points ?? []

/** Only the first five categories have labels, less those that would run into the one before. */
export function placeCategoryLabels(categories: readonly string[], { x }: Pick<Scales, 'x'>) {
  let freeFrom = -Infinity
  return categories.slice(0, labelledCategories).flatMap((category, index) => {
    const text = shorten(category)
    const half = (text.length * characterWidth) / 2
    const centre = Math.min(x(index), drawing.width - half)
    if (centre - half < freeFrom) return []
    freeFrom = centre + half
    return [{ text, x: centre }]
  })
}

const shorten = (label: string) =>
  label.length > longestLabel ? `${label.slice(0, longestLabel - 1)}...` : label
