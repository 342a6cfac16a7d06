import { dateToUnixTimestamp, daysFrom, startOfDay, type ZonedDate } from '@wisp/intl'
import type { ChartData } from '@/ui/screen/Charts/data/ChartData'
import { useChart } from '@/ui/screen/Charts/data/useChart'
import { useTwoDays } from '../dailySummary/useTwoDays'
import { accumulateDay } from './accumulateDay'

export type VolumeToday = {
  loading: boolean
  /** The running totals of both days; null if they could not be loaded. */
  today: ChartData | null
  yesterday: ChartData | null
  /** Yesterday's total at this time of day. */
  byNowYesterday: number | null
  /** The start of each day, in Unix seconds. */
  todayStart: number
  yesterdayStart: number
}

/** Today's gross volume against yesterday's. */
export function useVolumeToday(now: ZonedDate): VolumeToday {
  const dayBefore = daysFrom(now, -1)
  const todayStart = dateToUnixTimestamp(startOfDay(now))
  const yesterdayStart = dateToUnixTimestamp(startOfDay(dayBefore))
  const { data, loading } = useTwoDays('gross_volume', now, 'hour')
  const untilNow = useChart({
    type: 'gross_volume',
    unit: 'day',
    period: 'today',
    startTime: yesterdayStart,
    endTime: dateToUnixTimestamp(dayBefore),
  })
  const growth = (start: number, end: number) =>
    data ? { ...data, data: accumulateDay(data.data, { start, end }) } : null
  return {
    loading,
    today: growth(todayStart, dateToUnixTimestamp(now)),
    yesterday: growth(yesterdayStart, todayStart),
    byNowYesterday: untilNow.data?.total ?? null,
    todayStart,
    yesterdayStart,
  }
}
