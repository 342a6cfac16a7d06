import type { OpenapiAnalyticsAggregatedMetric } from '@contracts/v1.generated'
import { type Asker, type Feature, get, type Input, Refusal } from '../api/answers'
import { numberOf, textOf } from '../api/parameters'
import { type Interval, intervalsOf, type IntervalUnit } from '../reports/calendar'
import { eventsIn, figures } from '../reports/figures'
import { subscriptionFigures } from '../reports/subscriptionFigures'
import { subscriptionsOf } from '../seed/subscriptions'

type Metric = keyof typeof figures

const endpoints = {
  ajaxChartsGrossVolume: 'gross_volume',
  ajaxChartsNetVolume: 'net_volume',
  ajaxChartsSuccessfulChargeCount: 'successful_charge_count',
  ajaxChartsNewCustomerCount: 'new_customer_count',
  ajaxChartsAverageVolumePerUser: 'average_volume_per_user',
  ajaxChartsDefaultRuleImpactCount: 'default_rule_impact_count',
  ajaxChartsDisputeActivity: 'dispute_activity',
  ajaxChartsDisputeCount: 'dispute_count',
  ajaxChartsApplicationsNewUserCount: 'applications/new_user_count',
  ajaxChartsApplicationsGrossVolume: 'applications/gross_volume',
  ajaxChartsApplicationsGrossEarningsVolume: 'applications/gross_earnings_volume',
} as const satisfies Record<string, Metric>

/** How the business is doing, counted from the same payments, customers and disputes that its lists show. */
export const charts: Feature = {
  rest: [
    ...Object.entries(endpoints).map(([field, metric]) =>
      get(`/ajax/charts/${metric}`, field as keyof typeof endpoints, (input, asker) =>
        chart(metric, input, asker),
      ),
    ),
    get('/ajax/execute_data_story', 'ajaxExecuteDataStory', (input, { ledger }) => {
      const story = /^billing_analytics\.streaming_analytics_(\w+)\.1$/.exec(
        textOf(input, 'report_type') ?? '',
      )?.[1]
      const figure = subscriptionFigures[story ?? '']
      if (!figure) throw invalid('No such data story.')
      const parameters = (input['parameters'] ?? {}) as Input
      const asked = readRange(parameters, 'interval_start', 'interval_end')
      const timeZone = textOf(parameters, 'timezone') ?? ledger.timeZone
      const intervals = intervalsOf(untilNow(asked), readUnit(parameters, 'group_by'), timeZone)
      const all = subscriptionsOf(ledger)
      return {
        __typename: 'OpenapiKelmorMethodDataStoryExecuteDataStoryMethodDataStoryExecute',
        id: `story_${story}`,
        query_id: null,
        columns: ['interval_start', story ?? ''].map((name) => ({
          __typename: 'OpenapiDataStoryColumn',
          name,
        })),
        rows: intervals.map((interval) => [interval.start, figure(all, untilNow(interval))]),
      }
    }),
  ],
}

function chart(metric: Metric, input: Input, { ledger }: Asker): OpenapiAnalyticsAggregatedMetric {
  const asked = readRange(input, 'start_time', 'end_time')
  const unit = readUnit(input, 'unit')
  // The last second belongs to the range as well.
  const range = { start: asked.start, end: asked.end + 1 }
  const events = eventsIn(ledger, range)
  const figure = figures[metric]
  const data = intervalsOf(untilNow(range), unit, ledger.timeZone).map(({ start, end }) => ({
    __typename: 'OpenapiAnalyticsData' as const,
    start_time: start,
    end_time: end,
    value: figure(events.filter(({ time }) => time >= start && time < end)),
  }))
  const total = figure(events)
  const previous = figure(eventsIn(ledger, { start: 2 * range.start - range.end, end: range.start }))
  return {
    __typename: 'OpenapiAnalyticsAggregatedMetric',
    total,
    // The average of a figure that is one already is the figure itself.
    average: metric === 'average_volume_per_user' ? total : data.length && total / data.length,
    currency: ledger.currency,
    data,
    estimated: false,
    last_job_date: now(),
    percent_change: previous === 0 ? null : (total - previous) / Math.abs(previous),
    show_delayed_data_warning: false,
    unit,
  }
}

const now = () => Math.floor(Date.now() / 1000)

const untilNow = ({ start, end }: Interval): Interval => ({ start, end: Math.min(end, now() + 1) })

const invalid = (message: string) =>
  new Refusal(400, { code: 'parameter_invalid', message, error_type: 'invalid_request_error' })

function readRange(input: Input, startName: string, endName: string): Interval {
  const [start, end] = [numberOf(input, startName), numberOf(input, endName)]
  if (start === undefined || end === undefined || !(start <= end)) throw invalid('This is no range of time.')
  return { start, end }
}

function readUnit(input: Input, name: string): IntervalUnit {
  const units: readonly IntervalUnit[] = ['hour', 'day', 'week', 'month', 'year']
  const unit = units.find((known) => known === input[name])
  if (!unit) throw invalid('This is no unit of time.')
  return unit
}
