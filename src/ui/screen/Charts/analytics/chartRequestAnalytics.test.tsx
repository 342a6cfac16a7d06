/*
 * Runs the three chart analytics hooks together in one small screen, wired as a real screen would
 * need them: one hook works out the reason for a request, another returns a callback for its
 * start, and the third receives both along with the loading state. Each test rerenders with
 * changed props and compares the ordered list of events sent. Fake timers supply the load
 * durations, and a replaced `AppState` listener lets a test send the app to the background and
 * back.
 */
import { act, renderHook } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import type { ChartUnit } from '@/charts/time/chartTime'
import type { ChartRequestReason } from './ChartRequestContext'
import { useChartRefreshAnalytics } from './useChartRefreshAnalytics'
import { useChartRequestAnalytics } from './useChartRequestAnalytics'
import { useChartRequestReason } from './useChartRequestReason'

type Screen = {
  loading?: boolean
  error?: Error
  range?: string
  unit?: ChartUnit
  refreshToken?: number
  focused?: boolean
}

/**
 * Holds the hooks' app state listeners, so that `comeBack` can call them directly.
 */
const appStateListeners = new Set<(state: AppStateStatus) => void>()

/** Mounts a screen with one chart and records its analytics events. */
function open(first: Screen = {}) {
  const sent: string[] = []
  const analytics = {
    track: (name: string, fields: Record<string, unknown> = {}) => {
      const time = fields['chart_load_time'] as number | undefined
      const reason = (fields['request_reason'] ?? fields['refresh_type']) as string
      // Flattens an event to "name reason seconds", for example "chart.loaded initial 1.5". Only
      // `undefined` parts are dropped, so a duration of 0 stays visible, and a screen refresh,
      // which has no duration, ends after its reason.
      sent.push([name, reason, time].filter((part) => part !== undefined).join(' '))
      return Promise.resolve(true)
    },
  }
  let screen = {
    loading: false,
    range: 'week',
    unit: 'day' as const,
    refreshToken: 0,
    focused: true,
    ...first,
  }
  const { rerender } = renderHook(
    ({ loading, error, range, unit, refreshToken, focused }: typeof screen & Screen) => {
      // The range id stays 'one_week' throughout; a test changes the range through `dateRangeKey`
      // alone.
      const asked = { dateRange: 'one_week', dateRangeKey: range, unit, refreshToken } as const
      const seen = { analytics, screenFocused: focused, enabled: focused }
      const onRequestStart = useChartRefreshAnalytics({
        ...asked,
        ...seen,
        charts: ['gross_volume'],
        surface: 'overview',
      })
      const requestReason: ChartRequestReason = useChartRequestReason(asked)
      useChartRequestAnalytics({
        ...seen,
        loading,
        error,
        onRequestStart,
        requestIdentity: `${range}:${unit}`,
        context: {
          chartType: 'gross_volume',
          dateRange: 'one_week',
          unit,
          position: 0,
          charts: ['gross_volume'],
          surface: 'overview',
          dataSource: 'legacy',
          requestReason,
        },
      })
    },
    { initialProps: screen },
  )
  return {
    sent,
    // Changes add up: each call merges into the latest props, so a prop keeps its value until a
    // later call replaces it.
    show: (changes: Screen) => rerender((screen = { ...screen, ...changes } as typeof screen)),
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    appStateListeners.add(listener)
    // Removing a listener takes it out of the set, so a hook that has unsubscribed hears no later
    // state changes.
    return { remove: () => appStateListeners.delete(listener) } as never
  })
})

const comeBack = () =>
  act(() => {
    // Every listener hears 'background' before any hears 'active', as a return to the app consists
    // of both steps.
    for (const state of ['background', 'active'] as const) appStateListeners.forEach((tell) => tell(state))
  })

test('a load is reported once, with its duration and its original reason', () => {
  const { sent, show } = open({ loading: true })
  jest.advanceTimersByTime(1500)
  show({ loading: false })
  show({ loading: false })
  expect(sent).toEqual(['chart.loaded initial 1.5'])
})

// The first two rows change two things at once and so fix the precedence: a pull to refresh
// outranks a new range, and a new range outranks a new unit.
test.each<[Screen, string]>([
  [{ refreshToken: 1, range: 'month' }, 'pull_to_refresh'],
  [{ range: 'month', unit: 'week' }, 'date_range_change'],
  [{ unit: 'hour' }, 'unit_change'],
])('%j is reported for the screen and its chart', (change, reason) => {
  const { sent, show } = open()
  // The change and the start of loading share one render, which is what ties the reason to this
  // load.
  show({ ...change, loading: true })
  show({ loading: false, error: new Error('Network request failed') })
  expect(sent).toEqual([`charts.refreshed ${reason}`, `chart.error ${reason} 0`])
})

// The screen refresh still carries the range change. By the render in which loading starts nothing
// differs from the one before, so the chart's reason falls back to initial.
test('a load that starts in a later render than the change is reported as initial', () => {
  const { sent, show } = open()
  show({ range: 'month' })
  show({ loading: true })
  show({ loading: false })
  expect(sent).toEqual(['charts.refreshed date_range_change', 'chart.loaded initial 0'])
})

// The first 1000 ms belong to the abandoned range. The clock restarts with the new identity, which
// leaves 300 ms, reported as 0.3.
test('a new range during a load is measured instead of the old one', () => {
  const { sent, show } = open({ loading: true })
  jest.advanceTimersByTime(1000)
  show({ range: 'month' })
  jest.advanceTimersByTime(300)
  show({ loading: false })
  expect(sent).toEqual(['charts.refreshed date_range_change', 'chart.loaded date_range_change 0.3'])
})

// Losing focus drops the measurement for good: regaining it in the middle of the load does not
// start a new one.
test('a load while the screen is unfocused is not reported', () => {
  const { sent, show } = open({ loading: true })
  show({ focused: false, range: 'month' })
  show({ focused: true })
  show({ loading: false })
  expect(sent).toEqual([])
})

test('the first load after returning is also reported as a screen refresh', () => {
  const { sent, show } = open()
  comeBack()
  show({ loading: true })
  show({ loading: false })
  // The second round returns to the app while the screen is unfocused. The return is kept until
  // focus and loading arrive, and is again reported just once.
  show({ focused: false })
  comeBack()
  show({ focused: true, loading: true })
  show({ loading: false })
  const reported = ['charts.refreshed foreground', 'chart.loaded foreground 0']
  expect(sent).toEqual([...reported, ...reported])
})

// Gaining focus for the first time gives a plain initial load, with no screen refresh before it.
test('the first focus of a screen does not count as a return', () => {
  const { sent, show } = open({ focused: false })
  show({ focused: true, loading: true })
  show({ loading: false })
  expect(sent).toEqual(['chart.loaded initial 0'])
})
