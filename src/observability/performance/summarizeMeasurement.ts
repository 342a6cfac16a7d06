/*
 * Reduces a measurement's event list and its merged child results to the figures that are drawn,
 * sent and reported to a parent. It first finds the render at which the content settled, then cuts
 * the list to the part that ends there and computes statistics from that part. Exclusive figures
 * come from the monitor's own events, and inclusive ones also take in nested monitors. Missing
 * values travel as infinities or NaN, so that comparisons need no special cases, and become null
 * only in the record.
 */
import type { PERFORMANCE_MONITOR_PARAMS } from '../analytics/PERFORMANCE_MONITOR_PARAMS'
import type { ChildSummary, Extreme, MeasurementEvent, MeasurementState } from './MeasurementState'

/**
 * Compared with the length of the JSON text in UTF-16 units, not bytes.
 */
const maxDataLength = 8192

/**
 * Keyed by the event type, so a new type does not compile until it has a code here.
 */
const typeCodes: Record<MeasurementEvent['type'], string> = {
  start: 's',
  stop: 'e',
  render: 'r',
  'render-nested': 'n',
  track: 't',
}

export const isRender = ({ type }: MeasurementEvent) => type === 'render' || type === 'render-nested'
export const isTrack = ({ type }: MeasurementEvent) => type === 'track'

/**
 * Keeps one decimal: 812.44 becomes 812.4.
 */
const round = (value: number) => Math.round(value * 10) / 10

/** A measurement may lack its start or any render; what cannot be computed then is sent as null. */
const adjust = (value: number): number | null => (Number.isFinite(value) ? round(value) : null)

/** The index of the render after the last track, or of the first render if there is no such render. */
function findSettlingRender(events: readonly MeasurementEvent[]): number {
  // The render must come directly after a track in the list. For start, A, track, B, nested C, D
  // this finds B at index 3, since D follows another render.
  const afterTrack = events.findLastIndex((event, index) => {
    const previous = events[index - 1]
    return isRender(event) && previous !== undefined && isTrack(previous)
  })
  // Stays -1 when there is no render at all, and the loop below is then skipped.
  let index = afterTrack === -1 ? events.findIndex(isRender) : afterTrack
  // Nested renders that directly follow belong to the settling, so index 3 in the example above
  // moves on to 4, which is C.
  while (index !== -1 && events[index + 1]?.type === 'render-nested') index += 1
  return index
}

function describe(events: readonly MeasurementEvent[]) {
  // Sorts a copy, because the order of `events` gives the first and last entries. The sort is
  // stable: among equal durations the earliest event comes first and the latest comes last.
  const byDuration = [...events].sort((one, other) => one.duration - other.duration)
  // An empty list gives 0 / 0 for the average, which is NaN and is sent as null.
  const total = events.reduce((sum, { duration }) => sum + duration, 0)
  return {
    first: events[0],
    last: events.at(-1),
    shortest: byDuration[0],
    longest: byDuration.at(-1),
    average: total / events.length,
    count: events.length,
  }
}

/**
 * A tie goes to the monitor's own event. Without own events the nested value passes through, which
 * is -Infinity with a null name if there is none.
 */
const chooseLongest = (own: MeasurementEvent | undefined, nested: Extreme): Extreme =>
  own && own.duration >= nested.duration ? own : nested

const chooseShortest = (own: MeasurementEvent | undefined, nested: Extreme): Extreme =>
  own && own.duration <= nested.duration ? own : nested

/**
 * A missing event becomes NaN and an unset extreme is infinite; both come out as null.
 */
const durationOf = (event: Extreme | undefined) => adjust(event?.duration ?? Number.NaN)
const nameOf = (event: Extreme | undefined) => event?.name ?? null

/**
 * Reads the state without changing it. `Monitor` calls this before it clears `measure`, since the
 * record would otherwise carry null there.
 */
export function summarizeMeasurement({ id, uuid }: { id: string; uuid: string }, state: MeasurementState) {
  const { events, sequence, measure } = state
  const settling = findSettlingRender(events)
  // -Infinity lets a nested monitor's end win the maximum below when this one never rendered.
  const exclusiveEnd = events[settling]?.end ?? -Infinity
  // From the first render to the one that settled the screen.
  const slice = settling === -1 ? [] : events.slice(events.findIndex(isRender), settling + 1)
  const start = events.find(({ type }) => type === 'start')
  const stop = events.find(({ type }) => type === 'stop')
  // Without a start event, every time relative to it is non-finite and is sent as null.
  const startTime = start?.start ?? Infinity
  const startReason = start?.name ?? '<unknown>'
  const stopReason = stop?.name ?? '<unknown>'

  // Events of 0 ms stay in `slice` and `data` but are kept out of the counts and averages.
  const renders = describe(slice.filter((event) => isRender(event) && event.duration > 0))
  const tracks = describe(slice.filter((event) => isTrack(event) && event.duration > 0))
  // The later of the two ends: 105 here and 119 in a nested monitor give 119.
  const inclusiveEnd = Math.max(state.ttnInclusive, exclusiveEnd)
  // A union of ids, so a render that arrives twice counts once. Unlike `render_count`, it also
  // includes renders after the settling one and those of 0 ms.
  const allRenders = new Set([...state.renderCount, ...state.renderCountInclusive])
  const longestRender = chooseLongest(renders.longest, state.longestRenderInclusive)
  const shortestRender = chooseShortest(renders.shortest, state.shortestRenderInclusive)
  const longestTrack = chooseLongest(tracks.longest, state.longestTrackInclusive)
  const shortestTrack = chooseShortest(tracks.shortest, state.shortestTrackInclusive)
  // Tracks have no ids here, so their counts are simply added.
  const trackCountInclusive = tracks.count + state.trackCountInclusive

  // Times are relative to the start: a render from 114 to 117 in a measurement that began at 100
  // is stored as 14 and 17.
  const data = slice.map((event) => [
    typeCodes[event.type],
    event.name,
    round(event.duration),
    round(event.start - startTime),
    round(event.end - startTime),
  ])

  // The top-level times and `forParent` stay unrounded, so a parent compares exact durations;
  // rounding happens only in `record` and `data`. Pending tracks are copied before sorting, which
  // keeps the state's own order.
  return {
    startTime,
    stopTime: stop?.end ?? -Infinity,
    startReason,
    stopReason,
    exclusiveEnd,
    inclusiveEnd,
    slice,
    forParent: {
      ttnInclusive: inclusiveEnd,
      longestRenderDurationInclusive: longestRender.duration,
      longestRenderNameInclusive: longestRender.name,
      shortestRenderDurationInclusive: shortestRender.duration,
      shortestRenderNameInclusive: shortestRender.name,
      renderCountInclusive: allRenders,
      longestTrackDurationInclusive: longestTrack.duration,
      longestTrackNameInclusive: longestTrack.name,
      shortestTrackDurationInclusive: shortestTrack.duration,
      shortestTrackNameInclusive: shortestTrack.name,
      trackCountInclusive,
    } satisfies ChildSummary,
    record: {
      version: '5-beta',
      id,
      sequence,
      measure,
      uuid,
      first_render_duration: durationOf(renders.first),
      first_render_name: nameOf(renders.first),
      last_render_duration: durationOf(renders.last),
      last_render_name: nameOf(renders.last),
      shortest_render_duration: durationOf(renders.shortest),
      shortest_render_name: nameOf(renders.shortest),
      shortest_render_duration_inclusive: durationOf(shortestRender),
      shortest_render_name_inclusive: nameOf(shortestRender),
      longest_render_duration: durationOf(renders.longest),
      longest_render_name: nameOf(renders.longest),
      longest_render_duration_inclusive: durationOf(longestRender),
      longest_render_name_inclusive: nameOf(longestRender),
      average_render_duration: adjust(renders.average),
      render_count: renders.count,
      render_count_inclusive: allRenders.size,
      first_track_duration: durationOf(tracks.first),
      first_track_name: nameOf(tracks.first),
      last_track_duration: durationOf(tracks.last),
      last_track_name: nameOf(tracks.last),
      shortest_track_duration: durationOf(tracks.shortest),
      shortest_track_name: nameOf(tracks.shortest),
      shortest_track_duration_inclusive: durationOf(shortestTrack),
      shortest_track_name_inclusive: nameOf(shortestTrack),
      longest_track_duration: durationOf(tracks.longest),
      longest_track_name: nameOf(tracks.longest),
      longest_track_duration_inclusive: durationOf(longestTrack),
      longest_track_name_inclusive: nameOf(longestTrack),
      average_track_duration: adjust(tracks.average),
      track_count: tracks.count,
      track_count_inclusive: trackCountInclusive,
      start_reason: startReason,
      stop_reason: stopReason,
      pending_tracks: [...state.inflight].sort(),
      duration_exclusive: adjust(exclusiveEnd - startTime),
      duration_inclusive: adjust(inclusiveEnd - startTime),
      elapsed_start: adjust(startTime),
      elapsed_end: adjust(inclusiveEnd),
      data: JSON.stringify(data).length > maxDataLength ? null : data,
    } satisfies Record<(typeof PERFORMANCE_MONITOR_PARAMS)[number], unknown>,
  }
}

/**
 * Derived from the return value, so the code that draws and prints is checked against any change
 * to its fields.
 */
export type MeasurementSummary = ReturnType<typeof summarizeMeasurement>
export type MeasurementRecord = MeasurementSummary['record']
