/*
 * Picks the horizontal positions of the vertical grid lines from the main line's points alone; the
 * comparison line has no say in them.
 */
import type { LineChartData } from './LineChartData'
import type { Scale } from './lineChartScales'

/** Where the vertical lines of the grid stand. */
export function getGridXs({ primary, entriesPerAxisLine: every }: LineChartData, xScale: Scale): number[] {
  const xs = primary.map(({ x }) => xScale(x))
  const [only] = xs
  // A lone point has no neighbours to space lines by, so they stand at quarters of its own
  // position: 153 gives 38.25, 76.5 and 114.75.
  if (xs.length === 1 && only !== undefined) return [1, 2, 3].map((part) => (part * only) / 4)
  // A zero step must leave here, because `index % 0` is NaN and only the last point would get a
  // line.
  if (every <= 0 || (xs.length <= 3 && every === 1)) return []
  return xs.filter((_, index) => index % every === 0 || index === xs.length - 1)
}
