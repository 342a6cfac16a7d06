/*
 * Feeds a chart's request state into one long-lived measurement after each render that changes it.
 * The return mark is updated in a layout effect, so a return to the screen is already noted when
 * the measurement reads it.
 */
import { useEffect, useState } from 'react'
import type { ChartRequestContext } from './ChartRequestContext'
import { createRequestMeasurement, type MeasuredRequest } from './createRequestMeasurement'
import { useReturnMark } from './useReturnMark'

type Props = Omit<MeasuredRequest, 'requestIdentity' | 'screenFocused' | 'enabled'> & {
  requestIdentity?: string
  screenFocused?: boolean
  enabled?: boolean
}

/** Reports how long a chart took to load, or that it failed. */
export function useChartRequestAnalytics({
  analytics,
  loading,
  error,
  context,
  requestIdentity = identify(context),
  screenFocused = true,
  enabled = true,
  onRequestStart,
}: Props): void {
  const mark = useReturnMark(screenFocused, enabled)
  // Kept in state because the measurement remembers the pending request between renders.
  const [check] = useState(() => createRequestMeasurement(mark))
  useEffect(() => {
    check({ analytics, loading, error, context, requestIdentity, screenFocused, enabled, onRequestStart })
  }, [check, analytics, loading, error, context, requestIdentity, screenFocused, enabled, onRequestStart])
}

/**
 * Leaves out requestReason, so a reason that falls back to 'initial' mid-load does not restart the
 * timing.
 */
const identify = ({
  chartType,
  dateRange,
  unit,
  position,
  charts,
  surface,
  dataSource,
}: ChartRequestContext) =>
  JSON.stringify({ chartType, dateRange, unit, position, charts, surface, dataSource })
