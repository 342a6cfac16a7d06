import type { ChartData, ChartSeries } from './chartData'

export const drawing = { width: 320, height: 180 }
export const plot = { right: 304, top: 16, bottom: 148 }
const plotHeight = plot.bottom - plot.top

export const valueLabelStart = 8

/** Of the bars of one category. */
const widestGroup = 32

const labelledCategories = 5
const longestLabel = 10
/** About the width of a character in each kind of label. */
const characterWidth = { value: 6, category: 5 }

/** The range of the values, which always includes zero. */
export function getRange({ series }: ChartData) {
  const values = series.flatMap(({ points }) => points.map(({ value }) => value))
  return { min: Math.min(0, ...values), max: Math.max(0, ...values) }
}

type Labels = {
  values: readonly string[]
  /** How much larger than usual the labels are. */
  textScale: number
  hasBars: boolean
}

/** The value labels stand left of the plot, which makes room for large text and for labels like "1,23 Mio. €". */
export function createScales(data: ChartData, { values, textScale, hasBars }: Labels) {
  const { min, max } = getRange(data)
  const span = max - min || 1
  const steps = data.categories.length - 1
  const longest = Math.max(...values.map((label) => label.length)) * characterWidth.value * textScale
  const left = Math.max(40, valueLabelStart + longest + (hasBars ? widestGroup / 2 : 0))
  const width = plot.right - left
  return {
    left,
    width,
    x: (category: number) => left + (steps === 0 ? width / 2 : (category / steps) * width),
    // Divided first: a difference could overflow, and Android crashes on a path with "NaN" in it.
    y: (value: number) => plot.bottom - (value / span - min / span) * plotHeight,
  }
}

export type Scales = ReturnType<typeof createScales>

/** Bars of one category stand side by side, around its place on the axis. */
export function placeBars({ categories, series }: ChartData, index: number, { width, x, y }: Scales) {
  const group = Math.min(widestGroup, Math.max(8, (width / categories.length) * 0.65))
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
export function placeCategoryLabels(
  categories: readonly string[],
  { x }: Pick<Scales, 'x'>,
  textScale: number,
) {
  let freeFrom = -Infinity
  return categories.slice(0, labelledCategories).flatMap((category, index) => {
    const text = shorten(category)
    const half = (text.length * characterWidth.category * textScale) / 2
    const centre = Math.min(x(index), drawing.width - half)
    if (centre - half < freeFrom) return []
    freeFrom = centre + half
    return [{ text, x: centre }]
  })
}

const shorten = (label: string) =>
  label.length > longestLabel ? `${label.slice(0, longestLabel - 1)}...` : label
