import { dateToUnixTimestamp, daysFrom, endOfDay, startOfDay, type ZonedDate } from '@wisp/intl'
import { type ChartResult, useChart } from '@/ui/screen/Charts/data/useChart'
import type { ChartTypeId } from '@/ui/screen/Charts/kinds/ChartTypeId'
import type { ChartUnit } from '@/ui/screen/Charts/time/chartTime'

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
