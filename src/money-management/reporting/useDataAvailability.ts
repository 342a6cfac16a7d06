import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { currentTime, startOfDay } from '@wisp/intl'
import { useEffect, useMemo, useRef } from 'react'
import { useAnalytics } from '@/observability/useAnalytics'
import { useStable } from '@/utils/useStable'
import useReportTypesWithDateQuery, {
  type reportTypesWithDateQuery,
} from './queries/useReportTypesWithDateQuery'
import { areArraysEqual } from './storyVariables'

type Time = 'dataAvailableStart' | 'dataAvailableEnd' | 'updated'

/** Unix seconds. */
type ReportTypeWindow = { id: string } & Record<Time, number | null>

/** A time that no report type gave is the instant 0. */
export type AvailabilityRange = Record<Time, Date>

/** The period that all requested report types share or, if least restrictive, the one that any report type covers. */
export function dataAvailabilityRange(
  windows: readonly ReportTypeWindow[],
  reportTypeIds: readonly string[],
  leastRestrictive = false,
): AvailabilityRange {
  const counted = leastRestrictive ? windows : windows.filter(({ id }) => reportTypeIds.includes(id))
  const merge = (time: Time, choose: typeof Math.min) => {
    const seconds = counted.flatMap((window) => window[time] ?? [])
    return new Date(seconds.length > 0 ? choose(...seconds) * 1000 : 0)
  }
  return {
    dataAvailableStart: merge('dataAvailableStart', leastRestrictive ? Math.min : Math.max),
    dataAvailableEnd: merge('dataAvailableEnd', leastRestrictive ? Math.max : Math.min),
    updated: merge('updated', Math.max),
  }
}

/** An end that reaches into the current UTC day becomes 23:59 of the day before. */
export function excludeTodaysDateUTCFrom(range: AvailabilityRange): AvailabilityRange {
  const midnight = startOfDay(currentTime('UTC')).getTime()
  if (range.dataAvailableEnd.getTime() < midnight) return range
  return { ...range, dataAvailableEnd: new Date(midnight - 60_000) }
}

type Options = Pick<
  V1QueryOptions<typeof reportTypesWithDateQuery>,
  'token' | 'skip' | 'fetchPolicy' | 'pollInterval'
> & {
  excludeLastDay?: boolean
  leastRestrictive?: boolean
}

/** The period for which these report types can be run. */
export function useDataAvailability(reportTypeIds: readonly string[], options: Options = {}) {
  const { token, skip, fetchPolicy, pollInterval, excludeLastDay, leastRestrictive } = options
  const ids = useStable(reportTypeIds)
  const { data, loading, error } = useReportTypesWithDateQuery({
    token,
    skip,
    fetchPolicy: fetchPolicy || 'cache-and-network',
    pollInterval,
    component: 'useDataAvailability',
    variables: { reportTypes: leastRestrictive ? [] : [...ids] },
  })
  const windows = data?.v1ReportingReportTypes?.data
  // Callers start reports from these dates.
  const result = useMemo(() => {
    if (!windows?.length) return undefined
    const range = dataAvailabilityRange(windows, ids, leastRestrictive)
    return excludeLastDay ? excludeTodaysDateUTCFrom(range) : range
  }, [windows, ids, excludeLastDay, leastRestrictive])
  useInvokedEvent(ids, !skip && !loading)
  return { loading, error: error !== undefined, apolloError: error, result }
}

function useInvokedEvent(ids: readonly string[], isSettled: boolean): void {
  // The compiler would keep the time of the first render.
  'use no memo'
  const renderedAt = currentTime('UTC').getTime()
  const analytics = useAnalytics()
  const reported = useRef<readonly string[]>([])
  useEffect(() => {
    if (!isSettled || areArraysEqual(ids, reported.current)) return
    reported.current = ids
    analytics.action('use_data_availability_invoked', {
      report_type_ids: ids,
      duration_ms: Date.now() - renderedAt,
      source: 'hook',
    })
  })
}
