/* oxlint-disable no-console -- a developer asked for this output, and the logger cannot group lines */
import type { MeasurementRecord } from './summarizeMeasurement'

export function printSummary(record: MeasurementRecord): void {
  const title = `[PerformanceMonitor] "${record.id}" (${record.duration_inclusive} ms)`
  // Not every engine's console can group.
  if (typeof console.groupCollapsed !== 'function') {
    console.log(title)
    return
  }
  console.groupCollapsed(title)
  console.log(`Start reason: ${record.start_reason}`)
  console.log(`Stop reason: ${record.stop_reason}`)
  console.log(`TTN Inclusive: ${record.duration_inclusive} ms`)
  console.log(`TTN Exclusive: ${record.duration_exclusive} ms`)
  console.log(`Render count: ${record.render_count}`)
  console.log(`Track count: ${record.track_count}`)
  console.log(`Pending tracks: ${record.pending_tracks.join(', ') || '(none)'}`)
  console.groupEnd()
}
