/*
 * Turns the running totals of two days into the texts of the gross volume card. A scrubbed
 * position selects a point on each day; without one, today's last point is set against yesterday's
 * total by the same time. The change between the two values is then split into a text, a spoken
 * text and an arrow direction.
 */
import type { IntlObject, NumberParts } from '@wisp/intl'
import { formatChange, getChange } from '@/ui/screen/Charts/header/chartChange'
import { findInspectedPoints } from '@/ui/screen/Charts/header/findInspectedPoints'
import { summaryMessages as messages } from './summaryMessages'
import type { VolumeToday } from './useVolumeToday'

export type VolumeChange = {
  /** Without a sign, for beside an arrow. */
  text: string
  /** For screen readers, which get no arrow. */
  signedText: string
  /** Null when the change reads as 0%. */
  direction: 'up' | 'down' | null
}

type Description = {
  value: string
  valueParts: NumberParts
  change: VolumeChange | null
  caption: string
}

/** Describes the day's volume up to the scrubbed point, or up to now. */
export function describeVolume(
  intl: IntlObject,
  { today, yesterday, byNowYesterday, todayStart, yesterdayStart }: VolumeToday,
  scrubbedX: number | null,
  timeZone: string,
): Description {
  const last = today?.data.at(-1)
  const scrubbed =
    today && scrubbedX !== null
      ? findInspectedPoints({
          chart: today,
          comparisonChart: yesterday,
          inspectXValue: scrubbedX,
          rangeStarts: { primary: todayStart, comparison: yesterdayStart },
          timeZone,
        })
      : null
  // Scrubbing onto today's last point counts as now, because the start times match. The comparison
  // is then byNowYesterday and the caption names no time, just as without a scrub.
  const point = scrubbed?.point?.startTime === last?.startTime ? undefined : scrubbed?.point
  // NaN stands for an unknown amount, which is formatted as a dash.
  const value = (point ?? last)?.value ?? NaN
  const before = point ? scrubbed?.comparisonPoint?.value : byNowYesterday
  // Zero, null, undefined and NaN are all falsy, so none of them is used as a base for a
  // percentage. 1500 against 1000 gives +50%.
  const change = before ? getChange(value, before) : null
  const options = { currency: today?.currency ?? 'usd', style: 'symbol-narrow' } as const
  const figure = {
    value: intl.formatCurrency(value, options),
    valueParts: intl.formatCurrencyToParts(value, options),
  }

  // Before yesterday's first payment there is no percent change, so yesterday's total is shown instead.
  if (change === null) {
    const amount = intl.formatCurrency(yesterday?.data.at(-1)?.value, options)
    return { ...figure, change, caption: intl.formatMessage(messages.yesterday, { amount }) }
  }
  const time =
    point && intl.formatDateTime(new Date(point.startTime * 1000), { style: 'short-time', timeZone })
  return {
    ...figure,
    change: describeChange(intl, change),
    caption: time
      ? intl.formatMessage(messages.sinceTime, { time })
      : intl.formatMessage(messages.sinceThisTime),
  }
}

function describeChange(intl: IntlObject, change: number): VolumeChange {
  // A fall by half becomes "50%" here and "-50%" in signedText.
  const text = formatChange(intl, Math.abs(change)).replace('+', '')
  // Compares the rounded texts, not the numbers: 2500 after 2501 is a fall of about 0.04%, which
  // reads as 0% and so gets neither sign nor arrow.
  if (text === formatChange(intl, 0)) return { text, signedText: text, direction: null }
  return { text, signedText: formatChange(intl, change), direction: change < 0 ? 'down' : 'up' }
}
