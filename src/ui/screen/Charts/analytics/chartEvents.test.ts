/*
 * Checks the payloads that the chart trackers hand to analytics, along with the two lookups behind
 * them: chart type to analytics name, and event type to item type. A mocked `track` stands in for
 * the analytics client, and the assertions read back its latest call. Nothing is rendered, since
 * the trackers are plain functions.
 */
import { CHART_TYPES } from '@/charts/kinds/chartTypes'
import { CHART_TYPE_ENUM_BY_ID } from './chartAnalyticsNames'
import {
  trackChartError,
  trackChartLoaded,
  trackChartToggled,
  trackHomeTabChanged,
  trackReportDetailViewed,
} from './chartEvents'
import type { ChartRequestContext } from './ChartRequestContext'
import { recentActivityItemTypeForEvent } from './recentActivityItemTypeForEvent'

const track = jest.fn(() => Promise.resolve(true))
const analytics = { track }
/**
 * Takes the latest call only, so one test can fire several trackers and check each in turn.
 */
const sent = () => track.mock.calls.at(-1) as unknown as [string, Record<string, unknown>]

/**
 * The position of -1 is deliberate: the first test expects it to be sent as 0.
 */
const context: ChartRequestContext = {
  chartType: 'net_volume',
  dateRange: 'one_week',
  unit: 'day',
  position: -1,
  charts: ['net_volume', 'dispute_count'],
  surface: 'overview',
  dataSource: 'legacy',
  requestReason: 'initial',
}

test('a loaded chart is reported under its analytics names, in seconds', () => {
  trackChartLoaded(analytics, context, 2345)
  expect(sent()).toEqual([
    'chart.loaded',
    {
      chart: 'net_volume_line_chart',
      date_range: 'one_week',
      unit: 'day',
      position: 0,
      chart_load_time: 2.345,
      charts: ['net_volume_line_chart', 'disputes_line_chart'],
      surface: 'overview',
      data_source: 'legacy',
      request_reason: 'initial',
    },
  ])
  // A negative duration, as a clock change could produce, is sent as 0.
  trackChartLoaded(analytics, context, -20)
  expect(sent()[1].chart_load_time).toBe(0)
})

// Several rows fix which rule wins. A 503 whose message says "network down" is still a server
// failure, and a GraphQL error counts as network only when its `networkError` is set. A bare
// string is not searched for keywords, so 'network' stays unknown.
test.each([
  [new Error('The request was Aborted'), 'cancelled'],
  [{ name: 'TimeoutError' }, 'timeout'],
  [{ statusCode: 503, message: 'network down' }, 'server'],
  [{ graphQLErrors: [], networkError: null }, 'server'],
  [{ graphQLErrors: [], networkError: new Error('offline') }, 'network'],
  [new Error('Network request failed'), 'network'],
  [{ statusCode: 404 }, 'unknown'],
  ['network', 'unknown'],
  [undefined, 'unknown'],
])('the failure %p counts as %s', (error, errorClass) => {
  trackChartError(analytics, context, 0, error)
  expect(sent()).toEqual(['chart.error', expect.objectContaining({ error_class: errorClass })])
})

test('a position is sent only if there is one, including 0', () => {
  trackChartToggled(analytics, 'gross_volume', true, 3)
  expect(sent()[1]).toEqual({ chart: 'gross_volume_line_chart', enabled: true, total_charts: 3 })
  trackReportDetailViewed(analytics, 'gross_volume', 'all', 'month', 'none', 0, true, 'home')
  expect(sent()[1]).toMatchObject({ position: 0, compare: 'none', entry_source: 'home' })
})

test('the dwell time on a tab is capped at two minutes', () => {
  trackHomeTabChanged(analytics, 'overview', 'activity', 'tap', 300_000)
  expect(sent()[1]).toMatchObject({ dwell_time_ms: 120_000 })
})

// Two chart types sharing a name would collapse into one entry and make the set smaller than the
// list.
test('every chart type has a unique analytics name', () => {
  expect(new Set(CHART_TYPES.map(({ id }) => CHART_TYPE_ENUM_BY_ID[id])).size).toBe(CHART_TYPES.length)
})

// The prefix alone does not decide: `customer.created` is about a customer but `customer.updated`
// is unknown, and a dispute event is not counted as a charge.
test.each([
  ['charge.dispute.created', 'dispute'],
  ['charge.refunded', 'charge'],
  ['vigilo.early_fraud_warning.created', 'charge'],
  ['customer.created', 'customer'],
  ['customer.subscription.deleted', 'subscription'],
  ['customer.updated', 'unknown'],
  ['invoice.paid', 'invoice'],
  ['payout.failed', 'payout'],
])('%s is about a %s', (event, type) => {
  expect(recentActivityItemTypeForEvent(event)).toBe(type)
})
