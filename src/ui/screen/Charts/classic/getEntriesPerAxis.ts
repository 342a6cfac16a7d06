import type { ZonedDate } from '@wisp/intl'
import { differenceInUnit } from '../time/chartDateMath'
import type { ChartUnit } from '../time/chartTime'

/** A grid has at most this many spaces. */
const MOST_SPACES = 7

export const spaceOut = (points: number) => Math.ceil(points / MOST_SPACES)

/** How many points lie between two lines of the grid when a range is drawn by the unit. */
export const getEntriesPerAxis = (unit: ChartUnit, start: ZonedDate, end: ZonedDate) =>
  spaceOut(differenceInUnit(end, start, `${unit}s`) + 1)
