/*
 * Serves a chart endpoint for each key of `figures`, and a data story endpoint for the
 * subscription figures. Both check the asked range and unit, cut the range off at the present,
 * split it into calendar intervals and evaluate a figure function on each one.
 */
import type {
  OpenapiAnalyticsAggregatedMetric,
  OpenapiGetAjaxChartsGrossVolumeInput,
} from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { type Feature, get } from '../api/endpoints'
import { invalidParameter } from '../api/errors'
import { type Input, numberOf, textOf } from '../api/parameters'
import { currentTime, type Interval, type IntervalUnit, intervalsOf } from '../calendar'
import { activityIn, figures } from '../reports/figures'
import { subscriptionFigures } from '../reports/subscriptionFigures'
import { subscriptionsOf } from '../seed/subscriptions'

type Metric = keyof typeof figures

const metrics = Object.keys(figures) as Metric[]

/** Charts are computed from the same ledger as the lists, so their figures agree. */
export const charts: Feature = {
  rest: [
    ...metrics.map((metric) =>
      get(`/ajax/charts/${metric}`, (input, caller) => chart(metric, input, caller)),
    ),
    get('/ajax/execute_data_story', (input, { ledger }) => {
      // Takes the figure's name out of the report type:
      // `billing_analytics.streaming_analytics_mrr.1` gives `mrr`.
      const story = /^billing_analytics\.streaming_analytics_(\w+)\.1$/.exec(input.report_type)?.[1]
      const figure = subscriptionFigures[story ?? '']
      if (!figure) throw invalidParameter('No such data story.')
      const parameters = input.parameters as Input
      // The end is used as given here, without the extra second that `chart` adds.
      const asked = toRange(numberOf(parameters, 'interval_start'), numberOf(parameters, 'interval_end'))
      const timeZone = textOf(parameters, 'timezone') ?? ledger.timeZone
      const intervals = intervalsOf(untilNow(asked), toUnit(parameters['group_by']), timeZone)
      const all = subscriptionsOf(ledger)
      return {
        __typename: 'OpenapiKelmorMethodDataStoryExecuteDataStoryMethodDataStoryExecute',
        id: `story_${story}`,
        query_id: null,
        total_rows_count: null,
        results_metadata: null,
        columns: ['interval_start', story ?? ''].map((name) => ({
          __typename: 'OpenapiDataStoryColumn',
          name,
        })),
        rows: intervals.map(({ start, end }) => [
          start,
          figure(all, untilNow({ start: Math.max(start, asked.start), end })),
        ]),
      }
    }),
  ],
}

function chart(
  metric: Metric,
  input: OpenapiGetAjaxChartsGrossVolumeInput,
  { ledger }: Caller,
): OpenapiAnalyticsAggregatedMetric {
  const asked = toRange(input.start_time, input.end_time)
  const unit = toUnit(input.unit)
  // `end_time` is inclusive.
  const range = { start: asked.start, end: asked.end + 1 }
  // The total comes from running this over the whole range, not from adding up the buckets,
  // because an average per user does not add up across intervals.
  const figure = (interval: Interval) => figures[metric](activityIn(ledger, interval))
  // An interval can stick out of the range at either side. Its value is clipped to the range,
  // while `start_time` and `end_time` keep the full bounds for the axis.
  const data = intervalsOf(untilNow(range), unit, ledger.timeZone).map(({ start, end }) => ({
    __typename: 'OpenapiAnalyticsData' as const,
    start_time: start,
    end_time: end,
    value: figure({ start: Math.max(start, range.start), end: Math.min(end, range.end) }),
  }))
  const total = figure(range)
  // The period of equal length just before: a range from 1000 to 1600 is compared with 400 to
  // 1000.
  const previous = figure({ start: 2 * range.start - range.end, end: range.start })
  return {
    __typename: 'OpenapiAnalyticsAggregatedMetric',
    total,
    // This metric is an average already.
    average: metric === 'average_volume_per_user' ? total : data.length && total / data.length,
    currency: ledger.currency,
    data,
    estimated: false,
    last_job_date: currentTime(),
    percent_change: previous === 0 ? null : (total - previous) / Math.abs(previous),
    show_delayed_data_warning: false,
    unit,
  }
}

/**
 * The added second keeps payments made in the current second inside the interval.
 */
const untilNow = ({ start, end }: Interval): Interval => ({ start, end: Math.min(end, currentTime() + 1) })

function toRange(start: number | undefined, end: number | undefined): Interval {
  // Written as a negated `<=` so that NaN is refused too. An equal start and end is accepted.
  if (start === undefined || end === undefined || !(start <= end))
    throw invalidParameter('Invalid time range.')
  return { start, end }
}

function toUnit(name: unknown): IntervalUnit {
  const units: readonly IntervalUnit[] = ['hour', 'day', 'week', 'month', 'year']
  const unit = units.find((known) => known === name)
  if (!unit) throw invalidParameter('Invalid time unit.')
  return unit
}
