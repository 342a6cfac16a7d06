/*
 * Keeps relative text current with one timer at a time, set for the next change of the text
 * instead of ticking regularly. When it fires, the new `now` re-renders the text and makes the
 * effect set the following timer.
 */
import { useEffect, useState } from 'react'

import { useAnalytics } from '@/observability/useAnalytics'
import { useReports } from '@/observability/useReports'

import { useIntlConfig } from '../config/useIntlConfig'
import type { RelativeTimeStyle } from '../types'
import { timeOf } from '../unknownValues'
import { formatSeconds } from './formatRelativeTime'
import { limitlessSetTimeout } from './limitlessSetTimeout'
import { nextChange, secondsUntil } from './selectUnit'

/** The time relative to now, such as "2 hours ago". Re-renders whenever the text changes. */
export function useFormatRelativeTime(
  date: Date | number | null | undefined,
  style: RelativeTimeStyle = 'long',
): string {
  const config = useIntlConfig()
  const reports = useReports()
  const analytics = useAnalytics()
  const instant = timeOf(date)
  const [now, setNow] = useState(() => Date.now())

  useEffect(() => {
    if (Number.isNaN(instant)) return
    // For a date 90 seconds ago `nextChange` gives -120, so the change comes 120 seconds after the
    // date.
    const change = instant - nextChange(secondsUntil(instant, now)) * 1000
    // Measured from the real clock, since time has passed since `now` was stored. The returned
    // function cancels the timer.
    return limitlessSetTimeout(() => setNow(Date.now()), Math.max(change - Date.now(), 0))
  }, [instant, now])

  return formatSeconds(config, reports, analytics, secondsUntil(instant, now), style)
}
