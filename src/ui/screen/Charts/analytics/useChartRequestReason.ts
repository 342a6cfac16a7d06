import { useDeferredValue } from 'react'
import type { ChartUnit } from '@/charts/time/chartTime'
import type { ChartRequestReason } from './ChartRequestContext'
import { getChangeReason } from './getChangeReason'

type Props = { dateRange: string; dateRangeKey?: string; unit: ChartUnit; refreshToken?: number }

/** Why a chart is being requested. A change is the reason only during the render that introduces it. */
export function useChartRequestReason({
  dateRange,
  dateRangeKey = dateRange,
  unit,
  refreshToken = 0,
}: Props): ChartRequestReason {
  // Deferred values still hold the previous render's values; React updates them in a separate render.
  const before = {
    dateRangeKey: useDeferredValue(dateRangeKey),
    unit: useDeferredValue(unit),
    refreshToken: useDeferredValue(refreshToken),
  }
  return getChangeReason(before, { dateRangeKey, unit, refreshToken }) ?? 'initial'
}
