import { useDeferredValue } from 'react'
import type { ChartUnit } from '@/charts/time/chartTime'
import type { ChartRequestReason } from './ChartRequestContext'
import { getChangeReason } from './getChangeReason'

type Props = { dateRange: string; dateRangeKey?: string; unit: ChartUnit; refreshToken?: number }

/** Why a chart is asked for. A change counts for the one update that brings it. */
export function useChartRequestReason({
  dateRange,
  dateRangeKey = dateRange,
  unit,
  refreshToken = 0,
}: Props): ChartRequestReason {
  // Deferred values still are those of the update before; React lets them catch up in an update of their own.
  const before = {
    dateRangeKey: useDeferredValue(dateRangeKey),
    unit: useDeferredValue(unit),
    refreshToken: useDeferredValue(refreshToken),
  }
  return getChangeReason(before, { dateRangeKey, unit, refreshToken }) ?? 'initial'
}
