/*
 * Feeds a hand-built measurement through the real summary and checks the printed text, with the
 * console mocked to capture it.
 */
import { createMeasurementState } from './MeasurementState'
import { printSummary } from './printSummary'
import { summarizeMeasurement } from './summarizeMeasurement'

test('a measurement is printed as one collapsed group', () => {
  const title = jest.spyOn(console, 'groupCollapsed').mockImplementation()
  const lines = jest.spyOn(console, 'log').mockImplementation()
  // The render ends at 822.4 and the start is 10, which gives 812.4 ms. The stop at 900 does not
  // count towards the duration.
  const events = [
    { type: 'start', name: 'mount', start: 10, end: 10, duration: 0 },
    { type: 'render', name: 'mount', start: 10, end: 822.4, duration: 5 },
    { type: 'stop', name: 'settled', start: 900, end: 900, duration: 0 },
  ] as const
  const state = { ...createMeasurementState(1), events: [...events] }
  printSummary(summarizeMeasurement({ id: 'Home', uuid: 'u' }, state).record)
  expect(title).toHaveBeenCalledWith('[PerformanceMonitor] "Home" (812.4 ms)')
  // No nested summary was added, so the inclusive and exclusive times are equal.
  expect(lines.mock.calls.flat()).toEqual([
    'Start reason: mount',
    'Stop reason: settled',
    'TTN Inclusive: 812.4 ms',
    'TTN Exclusive: 812.4 ms',
    'Render count: 1',
    'Track count: 0',
    'Pending tracks: (none)',
  ])
})
