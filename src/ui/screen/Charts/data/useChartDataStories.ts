/*
 * Loads the chart types that are computed by a data story and turns the returned table into the
 * same `ChartData` that endpoint charts use. The request covers whole days in the account's time
 * zone, and intervals after the requested end are removed when the answer is read. In between,
 * `useLastAnswer` chooses which answer to show, so the table that is read need not belong to the
 * latest request. A table that cannot be read is logged and returned as an error instead of being
 * thrown during render.
 */
import {
  CHART_DATA_STORY_MAP,
  isStoryChartType,
  type StoryChartTypeId,
} from '@/charts/kinds/chartDataStories'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { findChartType } from '@/charts/kinds/chartTypes'
import type { ChartFilterId, ChartUnit } from '@/charts/time/chartTime'
import { AppLogger } from '@/observability/AppLogger'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import { useSessionLoading } from '@/session/records/useSession'
import { dateToUnixTimestamp, daysFrom, startOfDay, ZonedDate } from '@wisp/intl'
import useExecuteDataStoryQuery from '../queries/useExecuteDataStoryQuery'
import type { ExecuteDataStoryQuery } from '../queries/useExecuteDataStoryQuery.generated'
import type { ChartData } from './ChartData'
import { useLastAnswer } from './useLastAnswer'
import { transformDataStoryToChartViewData } from './transformDataStoryToChartViewData'

export type ChartStoryRequest = {
  /** Unix seconds. */
  startTime: number
  /**
   * Used twice: rounded up to midnight in the request, and unrounded as the latest start time an
   * interval may have.
   */
  endTime: number
  type: ChartTypeId
  /**
   * Groups the rows on the server and also sets the length of each interval here, because a row
   * carries only its start.
   */
  unit: ChartUnit
  /** What the range stands for. Its last answer is kept until the next one arrives. */
  period?: ChartFilterId | undefined
  /** See `useLastAnswer`. */
  lag?: number | undefined
  skip?: boolean | undefined
}

/**
 * `data` is null when a story arrived but could not be read, and undefined when there is none to
 * read.
 */
export type ChartStoryResult = { data: ChartData | null | undefined; error: unknown; loading: boolean }

/** The component name that identifies each request in reports. */
const components: Record<StoryChartTypeId, string> = {
  monthly_recurring_revenue: 'useMonthlyRecurringRevenueDataStory',
  annual_recurring_revenue: 'useMonthlyRecurringRevenueDataStory',
  mrr_growth: 'useMrrGrowthDataStory',
  arr_growth: 'useMrrGrowthDataStory',
  churned_revenue: 'useChurnedRevenueDataStory',
  active_subscription_count: 'useActiveSubscriptionCountDataStory',
  new_subscriber_count: 'useNewSubscriberCountDataStory',
  new_trial_count: 'useNewTrialCountDataStory',
  customer_churn_rate: 'useCustomerChurnRateDataStory',
  trial_conversion_rate: 'useTrialConversionRateDataStory',
  average_revenue_per_customer: 'useAverageRevenuePerCustomerDataStory',
  customer_lifetime_value: 'useCustomerLifetimeValueDataStory',
}

/**
 * These types share the monthly types' stories, and their values are multiplied by 12: a monthly
 * 100 is shown as 1200.
 */
const isAnnual = (type: ChartTypeId) => type === 'annual_recurring_revenue' || type === 'arr_growth'

/** Loads a chart type that comes from a data story; does nothing for other types. */
export function useChartDataStories({
  startTime,
  endTime,
  type,
  unit,
  period,
  lag,
  skip = false,
}: ChartStoryRequest): ChartStoryResult {
  const { timezone } = useCurrentAccount()
  const { testMode } = useSessionLoading()
  const defaultCurrency = useDefaultCurrency()
  const { valueType } = findChartType(type) ?? {}
  // Null for counts and percentages, which also leaves the currency out of the request.
  const currency = valueType === 'currency' ? defaultCurrency : null

  // Hooks have to run on every render, so another type cannot return early; it leaves this
  // undefined and the query is skipped.
  const story = isStoryChartType(type) ? type : undefined
  const { data, error, loading } = useExecuteDataStoryQuery({
    variables: {
      input: {
        report_type: story ? CHART_DATA_STORY_MAP[story] : '',
        parameters: {
          interval_start: startTime,
          interval_end: getNextMidnight(endTime, timezone),
          timezone,
          livemode: !testMode,
          ...(currency && { currency }),
          group_by: unit,
          // Counted from Monday: the charts' weeks begin on Sunday.
          first_day_of_week_offset: unit === 'week' ? 1 : 0,
        },
      },
    },
    skip: skip || !story,
    // Renewed with the range of time.
    fetchPolicy: 'cache-first',
    ...(story && { component: components[story] }),
  })

  // Gets the range as the caller gave it, not the rounded end that was sent.
  const answer = useLastAnswer({ data, error }, { type, unit, period, lag, startTime, endTime })
  const isPercentage = valueType === 'percentage'
  // Undefined lets the default multiplier of 1 apply.
  const multiplier = isAnnual(type) ? 12 : undefined
  const read = readStory(answer?.dataStory, (dataStory) =>
    transformDataStoryToChartViewData(dataStory, unit, timezone, currency, isPercentage, multiplier, endTime),
  )
  // The error of the request comes first; one from reading the table shows only when the request
  // itself has none.
  return { data: read.data, error: error ?? read.error, loading }
}

/** Rounds up to midnight, so that the whole last day is included. */
function getNextMidnight(endTime: number, timeZone: string): number {
  // Adds a calendar day before going back to its start, so the result does not depend on a day
  // having 24 hours. Noon on 29 March gives midnight on 30 March; an end exactly at midnight also
  // moves on by a full day.
  return dateToUnixTimestamp(startOfDay(daysFrom(new ZonedDate(endTime * 1000, timeZone), 1)))
}

type DataStory = ExecuteDataStoryQuery['dataStory']

/**
 * Runs during render, where a thrown error would take down the component, so a failure is returned
 * as a value.
 */
function readStory(
  dataStory: DataStory | undefined,
  transform: (dataStory: NonNullable<DataStory>) => ChartData,
) {
  // Still loading, skipped or an empty answer: no figures, but no failure either.
  if (!dataStory) return { data: undefined, error: undefined }
  try {
    return { data: transform(dataStory), error: undefined }
  } catch (error) {
    AppLogger.error('Failed to transform data story response:', error)
    // Null tells an unreadable story apart from one that has not arrived.
    return { data: null, error }
  }
}
