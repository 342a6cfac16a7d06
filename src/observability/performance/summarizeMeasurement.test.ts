/*
 * Checks the summary calculation with event lists written in a compact text form. The helpers lay
 * the events end to end on a clock that starts at 100, so expected times can be added up by hand.
 * The cases cover where a measurement ends, how ties are resolved, what happens without renders,
 * and how nested results are merged.
 */
import { createMeasurementState, addChildSummary, type MeasurementEvent } from './MeasurementState'
import { summarizeMeasurement } from './summarizeMeasurement'

const types = { s: 'start', e: 'stop', r: 'render', n: 'render-nested', t: 'track' } as const

/** Events such as "r:B:4": a render named B of 4 ms. Each begins where the one before it ended. */
function record(text: string): MeasurementEvent[] {
  let time = 100
  return text.split(' ').map((word) => {
    const [code, name = '', length = '0'] = word.split(':')
    const start = time
    time += Number(length)
    return { type: types[code as keyof typeof types], name, start, end: time, duration: time - start }
  })
}

/**
 * `changes` replaces fields of the fresh state, such as pending tracks or render ids.
 */
const summarize = (text: string, changes = {}) =>
  summarizeMeasurement(
    { id: 'Home', uuid: 'u' },
    { ...createMeasurementState(1), events: record(text), ...changes },
  )

// In the first row A ends at 105, T at 125, B at 129 and C at 132; D follows a nested render
// rather than a track, so it is left out. In the last row neither U nor the render after the stop
// moves the end past B, at 129.
test.each([
  [
    'a measurement ends with the render after the last track, including nested renders',
    's:go r:A:5 t:T:20 r:B:4 n:C:3 r:D:9 e:x',
    132,
    'ABC',
  ],
  ['without tracks, it ends with the first render', 's:go r:A:5 r:B:4 e:x', 105, 'A'],
  ['a track with no render after it is left out', 's:go r:A:5 t:T:20 r:B:4 t:U:1 e:x r:C:1', 129, 'AB'],
])('%s', (_, events, end, renders) => {
  const { exclusiveEnd, record: sent, slice } = summarize(events)
  expect(exclusiveEnd).toBe(end)
  expect(slice.flatMap(({ type, name }) => (type === 'track' ? [] : name)).join('')).toBe(renders)
  expect(sent.duration_exclusive).toBe(end - 100)
})

test('the event describes renders and tracks; among equals the earliest is shortest, the latest longest', () => {
  // Z takes 0 ms, so it appears in `data` but not in the count, the average or the shortest
  // render. A, B and C tie at 3 ms.
  const { record: sent } = summarize('s:go r:A:3 r:Z:0 r:B:3 t:T:8 r:C:3 e:done', { inflight: ['b', 'a'] })
  expect(sent).toMatchObject({
    start_reason: 'go',
    stop_reason: 'done',
    render_count: 3,
    first_render_name: 'A',
    shortest_render_name: 'A',
    longest_render_name: 'C',
    average_render_duration: 3,
    track_count: 1,
    longest_track_name: 'T',
    pending_tracks: ['a', 'b'],
    data: [
      ['r', 'A', 3, 0, 3],
      ['r', 'Z', 0, 3, 3],
      ['r', 'B', 3, 3, 6],
      ['t', 'T', 8, 6, 14],
      ['r', 'C', 3, 14, 17],
    ],
  })
})

test('without a render the statistics are null, and an oversized event list is omitted', () => {
  expect(summarize('s:go e:x').record).toMatchObject({
    render_count: 0,
    longest_render_name: null,
    average_render_duration: null,
    duration_inclusive: null,
    data: [],
  })
  // The name alone fills the limit, so the JSON around it pushes the list over.
  const name = 'x'.repeat(8192)
  expect(summarize(`s:go r:${name}:1 e:x`).record.data).toBeNull()
})

// The nested measurement runs from 100 to 119: 5 ms, 9 ms, then 5 ms. The outer one settles at
// 105, hence 5 ms exclusive and 19 ms inclusive.
test('a nested measurement is included; on a tie each keeps its own value', () => {
  const nested = summarize('s:go r:Nested:5 t:Fetch:9 r:Last:5 e:x', { renderCount: new Set(['1', '2']) })
  const state = {
    ...createMeasurementState(1),
    events: record('s:go r:Outer:5 e:x'),
    renderCount: new Set(['3']),
  }
  addChildSummary(state, nested.forParent)
  // The second summary has the same render ids, which merge in the set, but its track is added
  // again. That gives 3 renders and 2 tracks.
  addChildSummary(state, { ...nested.forParent, longestRenderNameInclusive: 'Second' })
  // A later child must be strictly longer to replace an earlier one, whereas the outer monitor's
  // own render wins a tie below.
  expect(state.longestRenderInclusive.name).toBe('Last')
  expect(summarizeMeasurement({ id: 'Outer', uuid: 'u' }, state).record).toMatchObject({
    longest_render_name_inclusive: 'Outer',
    render_count_inclusive: 3,
    track_count: 0,
    track_count_inclusive: 2,
    duration_exclusive: 5,
    duration_inclusive: 19,
  })
})
