import { useCallback, useEffect, useLayoutEffect, useRef } from 'react'
import type { Analytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { ChartFilterId, ChartUnit } from '@/charts/time/chartTime'
import { trackChartsRefreshed } from './chartEvents'
import type { ChartRequestReason } from './ChartRequestContext'
import { type AskedRange, getChangeReason } from './getChangeReason'
import { useReturnMark } from './useReturnMark'

type Props = {
  analytics: Analytics
  dateRange: ChartFilterId
  dateRangeKey?: string
  unit: ChartUnit
  charts: readonly ChartTypeId[]
  surface: string
  refreshToken: number
  screenFocused?: boolean
  enabled?: boolean
}

/** Reports that a screen's charts were refreshed together. Rows call the returned callback when a request starts. */
export function useChartRefreshAnalytics({
  analytics,
  dateRange,
  dateRangeKey = dateRange,
  unit,
  charts,
  surface,
  refreshToken,
  screenFocused = true,
  enabled = true,
}: Props): (reason: ChartRequestReason) => void {
  const mark = useReturnMark(screenFocused, enabled)

  const isWatched = enabled && screenFocused
  const report = (reason: ChartRequestReason) =>
    trackChartsRefreshed(analytics, reason, surface, dateRange, unit, charts)
  const latest = useRef({ isWatched, report })
  // A layout effect, because the rows' effects run before their screen's and read this ref.
  useLayoutEffect(() => {
    latest.current = { isWatched, report }
  })

  const seen = useRef<AskedRange | null>(null)
  useEffect(() => {
    const now = { dateRangeKey, unit, refreshToken }
    const reason = seen.current && getChangeReason(seen.current, now)
    seen.current = now
    if (enabled && reason) latest.current.report(reason)
  }, [dateRangeKey, unit, refreshToken, enabled])

  // Must be stable: the rows' effects depend on it.
  return useCallback(
    (reason) => {
      if (mark.take() && reason === 'foreground' && latest.current.isWatched) latest.current.report(reason)
    },
    [mark],
  )
}
