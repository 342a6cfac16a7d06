import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartUnit } from '@/charts/time/chartTime'
import { type ChartResult, useChart } from '@/ui/screen/Charts/data/useChart'
import { dateToUnixTimestamp, daysFrom, endOfDay, startOfDay, type ZonedDate } from '@wisp/intl'

/** A figure of the date's day and of the day before. */
export const useTwoDays = (type: ChartTypeId, date: ZonedDate, unit: ChartUnit = 'day'): ChartResult =>
  useChart({
    type,
    unit,
    startTime: dateToUnixTimestamp(startOfDay(daysFrom(date, -1))),
    endTime: dateToUnixTimestamp(endOfDay(date)),
    // Today counts from its first payment on.
    skipFreshnessFilter: true,
  })
