import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartUnit } from '@/charts/time/chartTime'
import { type ChartResult, useChart } from '@/ui/screen/Charts/data/useChart'
import { dateToUnixTimestamp, daysFrom, endOfDay, startOfDay, type ZonedDate } from '@wisp/intl'

/** Loads a metric for the day of `date` and the day before. */
export const useTwoDays = (type: ChartTypeId, date: ZonedDate, unit: ChartUnit = 'day'): ChartResult =>
  useChart({
    type,
    unit,
    startTime: dateToUnixTimestamp(startOfDay(daysFrom(date, -1))),
    endTime: dateToUnixTimestamp(endOfDay(date)),
    // Shows today's payments even before the backend has finished counting them.
    skipFreshnessFilter: true,
  })
