/*
 * Draws a finished measurement as spans on the browser's performance timeline. The two overall
 * spans come first, then renders, then tracks, and optionally marks for the start and the stop.
 * All of them pass a finiteness check, because a summary uses infinities for times it does not
 * have.
 */
import type { MeasurementEvent } from './MeasurementState'
import { isRender, isTrack, type MeasurementSummary } from './summarizeMeasurement'

type Color = 'primary-dark' | 'primary-light' | 'secondary' | 'secondary-light'

/** Shows a measurement in the performance panel of the developer tools, in a group of its own. */
export function drawTimeline(id: string, summary: MeasurementSummary, withMarks: boolean): void {
  const { startTime, stopTime, startReason, stopReason, exclusiveEnd, inclusiveEnd, slice } = summary
  const details = (color: Color) => ({
    devtools: { dataType: 'track-entry', trackGroup: 'PerformanceMonitor', track: id, color },
  })
  const measure = (name: string, start: number, end: number, color: Color) => {
    // Without a start or a render the span is invalid, and `performance.measure` would throw.
    if (Number.isFinite(start) && Number.isFinite(end) && start <= end) {
      performance.measure?.(name, { start, end, detail: details(color) })
    }
  }
  // Clips an event to the measurement. With a start of 100 and a stop of 130, an event from 95 to
  // 105 is drawn from 100 to 105, and one from 140 to 150 gets an end before its start and is
  // skipped.
  const measureEvent = ({ name, start, end }: MeasurementEvent, color: Color) =>
    measure(name, Math.max(start, startTime), Math.min(end, stopTime), color)

  measure('Inclusive TTN', startTime, inclusiveEnd, 'primary-dark')
  measure('Exclusive TTN', startTime, exclusiveEnd, 'primary-light')
  for (const event of slice.filter(isRender)) measureEvent(event, 'secondary-light')
  for (const event of slice.filter(isTrack)) measureEvent(event, 'secondary')
  if (!withMarks) return
  for (const [name, time] of [
    [`Start (${startReason})`, startTime],
    [`Stop (${stopReason})`, inclusiveEnd],
  ] as const) {
    // The stop mark sits where the content settled, not where the stop event was recorded.
    if (Number.isFinite(time)) performance.mark?.(name, { startTime: time, detail: details('secondary') })
  }
}
