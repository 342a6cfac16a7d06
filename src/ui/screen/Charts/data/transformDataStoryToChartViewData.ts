import { add } from 'date-fns/add'
import { z } from 'zod'
import type { ChartUnit } from '@/charts/time/chartTime'
import { dateToUnixTimestamp, ZonedDate } from '@wisp/intl'
import type { ExecuteDataStoryQuery } from '../queries/useExecuteDataStoryQuery.generated'
import type { ChartData } from './ChartData'

type DataStory = NonNullable<ExecuteDataStoryQuery['dataStory']>

const TIME_COLUMN = 'interval_start'
const PERCENTAGE_SCALE = 10_000

const RowsSchema = z.array(z.array(z.union([z.number(), z.string(), z.null()])))

/** Turns the table of a data story into a chart. Throws when it cannot read the table. */
export function transformDataStoryToChartViewData(
  { columns, rows }: DataStory,
  unit: ChartUnit,
  timeZone: string,
  currency: string | null,
  isPercentage: boolean,
  multiplier = 1,
  /** Later intervals are left out: a story covers whole days, also of a day that is compared up to this time. */
  lastTime = Infinity,
): ChartData {
  const timeIndex = columns.findIndex(({ name }) => name === TIME_COLUMN)
  const valueIndex = columns.findIndex(({ name }) => name !== TIME_COLUMN)
  if (timeIndex < 0 || valueIndex < 0) {
    throw new Error(`No time and value in the columns ${columns.map(({ name }) => name).join(', ')}`)
  }
  const scale = multiplier * (isPercentage ? PERCENTAGE_SCALE : 1)
  const data = RowsSchema.parse(rows)
    .map((row) => {
      const startTime = toNumber(row[timeIndex])
      const next = add(new ZonedDate(startTime * 1000, timeZone), { [`${unit}s`]: 1 })
      // An interval without a value had no activity.
      const value = toNumber(row[valueIndex] ?? 0) * scale
      return { startTime, endTime: dateToUnixTimestamp(next), value }
    })
    .filter(({ startTime }) => startTime <= lastTime)
    .sort((one, other) => one.startTime - other.startTime)
  const total = data.reduce((sum, { value }) => sum + value, 0)
  return { data, total, average: data.length > 0 ? total / data.length : null, currency, isPercentage, unit }
}

function toNumber(value: unknown): number {
  const number = typeof value === 'string' && value.trim() === '' ? Number.NaN : Number(value ?? Number.NaN)
  if (!Number.isFinite(number)) throw new Error('A value of the data story is no number')
  return number
}
