import { differenceInUnit } from '@/charts/time/chartDateMath'
import type { ChartUnit } from '@/charts/time/chartTime'
import type { ZonedDate } from '@wisp/intl'
import type { Scale } from '../scales'
import type { LineChartData } from './LineChartData'

/** The maximum number of gaps between grid lines. */
const MOST_SPACES = 7

export const spaceOut = (points: number) => Math.ceil(points / MOST_SPACES)

/** The number of points between two grid lines when the range is plotted by `unit`. */
export const getEntriesPerAxis = (unit: ChartUnit, start: ZonedDate, end: ZonedDate) =>
  spaceOut(differenceInUnit(end, start, `${unit}s`) + 1)

/** The x positions of the vertical grid lines. */
export function getGridXs({ primary, entriesPerAxisLine: every }: LineChartData, xScale: Scale): number[] {
  const xs = primary.map(({ x }) => xScale(x))
  const [only] = xs
  if (xs.length === 1 && only !== undefined) return [1, 2, 3].map((part) => (part * only) / 4)
  if (every <= 0 || (xs.length <= 3 && every === 1)) return []
  return xs.filter((_, index) => index % every === 0 || index === xs.length - 1)
}
