/*
 * Tests PerformanceMonitor from the outside, through the events it sends to a fake analytics
 * client. Answer stands for a component that loads data: it starts a track on mount, ends it after
 * a delay and then renders the result. Fake timers drive both these delays and the monitor's own
 * waiting, so each test advances the clock step by step and checks when a report appears.
 */
import { act, render } from '@testing-library/react-native'
import { type ReactNode, useEffect, useState } from 'react'
import { ObservabilityApiContext } from './ObservabilityApiContext'
import { monitorStates } from './performance/monitorStates'
import { PerformanceMonitor } from './PerformanceMonitor'
import {
  usePerformanceMonitorTrackStart,
  usePerformanceMonitorTrackStartWithRender,
  usePerformanceMonitorTrackStop,
} from './performanceMonitorHooks'

const track = jest.fn()
const Provider = ({ children }: { children: ReactNode }) => (
  <ObservabilityApiContext value={{ analytics: { track } } as never}>{children}</ObservabilityApiContext>
)

/** Simulates a request on mount and renders the response. */
function Answer({ name, after }: { name: string; after: number }) {
  const trackStart = usePerformanceMonitorTrackStart()
  const trackStop = usePerformanceMonitorTrackStop()
  const [isAnswered, setIsAnswered] = useState(false)
  useEffect(() => {
    // All answers share one key. Tracks with equal keys must still be counted separately, and the
    // key must not show up in the report.
    const endTrack = trackStart(name, 'equal key')
    const timer = setTimeout(() => {
      // The track ends before the state change, so the response is rendered after the end of its
      // track.
      endTrack()
      trackStop('equal key')
      setIsAnswered(true)
    }, after)
    // Unmounting cancels the answer, so a track that is still open never ends by itself.
    return () => clearTimeout(timer)
  }, [after, name, trackStart, trackStop])
  return isAnswered ? name : null
}

/**
 * Wrapped in act, so that state updates made by the timers are rendered before the next check.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTime(time))
const sent = () => track.mock.calls.map(([, record]) => record as Record<string, unknown>)

beforeEach(() => {
  jest.useFakeTimers()
  track.mockClear()
})

test('it measures until the last response is rendered; a nested monitor reports first and is included', () => {
  render(
    <PerformanceMonitor id="Outer">
      <Answer name="First" after={200} />
      <Answer name="Second" after={500} />
      <PerformanceMonitor id="Inner">
        <Answer name="Third" after={1000} />
      </PerformanceMonitor>
    </PerformanceMonitor>,
    { wrapper: Provider },
  )
  pass(1050)
  // The last answer came at 1000 ms, but 50 ms later neither monitor has reported yet.
  expect(track).not.toHaveBeenCalled()
  pass(300)
  // Outer counts its own 2 tracks, and 3 with the one from Inner.
  expect(sent()).toMatchObject([
    { id: 'Inner', track_count: 1, longest_track_name: 'Third' },
    { id: 'Outer', start_reason: 'mount', track_count: 2, track_count_inclusive: 3, pending_tracks: [] },
  ])
  // Finished monitors must leave no state behind in the shared map.
  expect(monitorStates.size).toBe(0)
  expect(JSON.stringify(sent())).not.toContain('equal key')
})

test('an unmounted screen reports its pending tracks', () => {
  const screen = render(
    <PerformanceMonitor id="Home">
      <Answer name="Slow" after={5000} />
    </PerformanceMonitor>,
    { wrapper: Provider },
  )
  pass(1000)
  screen.unmount()
  expect(sent()).toMatchObject([{ stop_reason: 'unmount', pending_tracks: ['Slow'] }])
})

test('a track that expects a render stays open until that render', () => {
  // Filled in by the effect below, so that the test can end the track at a moment of its choice.
  let endTrack = () => {}
  function Certain() {
    const trackStart = usePerformanceMonitorTrackStartWithRender()
    useEffect(() => {
      endTrack = trackStart('Certain', 'key')
    }, [trackStart])
    return null
  }
  const tree = () => (
    <PerformanceMonitor id="Home">
      <Certain />
    </PerformanceMonitor>
  )
  const screen = render(tree(), { wrapper: Provider })
  endTrack()
  pass(1000)
  expect(track).not.toHaveBeenCalled()
  // Calling tree() again creates new elements. With the same element React could skip the render
  // that the track is waiting for.
  screen.rerender(tree())
  pass(100)
  expect(track).toHaveBeenCalledTimes(1)
})

test('without a monitor a track reports nothing', () => {
  render(<Answer name="Alone" after={10} />, { wrapper: Provider })
  pass(1000)
  expect(track).not.toHaveBeenCalled()
})
