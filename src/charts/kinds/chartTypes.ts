import type { FeatureName } from '@/session/access/Features'
import type { MessageDescriptor } from '@wisp/intl'
import { messages } from './chartMessages'
import type { ChartTypeId } from './ChartTypeId'

/** Currency values are minor units, percentages hundredths of a percent. */
export type ChartValueType = 'currency' | 'count' | 'percentage'

/** How a whole date range is summarized in one figure. */
export type ChartAggregationType = 'total' | 'average' | 'latest'

export type ChartType = {
  readonly id: ChartTypeId
  readonly label: MessageDescriptor
  /** The feature that must be enabled to see this chart; null if none is needed. */
  readonly feature: FeatureName | null
  readonly valueType: ChartValueType
  /** A rise is bad for the business. */
  readonly isInvertedValue: boolean
  readonly aggregationType: ChartAggregationType
  readonly subscriptionUsersOnly: boolean
  readonly parentPlexaAccountOnly: boolean
  /** Shown until the user has customized the account's charts. */
  readonly isDefaultEnabled: boolean
}

type Traits = Partial<
  Pick<ChartType, 'aggregationType' | 'isInvertedValue' | 'parentPlexaAccountOnly' | 'isDefaultEnabled'>
>

function kind(
  id: ChartTypeId,
  feature: FeatureName | null,
  valueType: ChartValueType,
  traits: Traits = {},
): ChartType {
  return {
    id,
    label: messages.chartTitles[id],
    feature,
    valueType,
    isInvertedValue: traits.isInvertedValue ?? false,
    aggregationType: traits.aggregationType ?? 'total',
    subscriptionUsersOnly: false,
    parentPlexaAccountOnly: traits.parentPlexaAccountOnly ?? false,
    isDefaultEnabled: traits.isDefaultEnabled ?? false,
  }
}

const byDefault = { isDefaultEnabled: true }
const worseByDefault = { isDefaultEnabled: true, isInvertedValue: true }
const latest = { aggregationType: 'latest' } as const
const ofPlatforms = { parentPlexaAccountOnly: true }

/** In the order in which they are offered, which is also the order of a new account's default charts. */
export const CHART_TYPES: readonly ChartType[] = [
  kind('gross_volume', 'ChartGrossVolume', 'currency', byDefault),
  kind('net_volume', 'ChartNetVolume', 'currency', byDefault),
  kind('successful_charge_count', 'ChartSuccessfulCharges', 'count', byDefault),
  kind('new_customer_count', 'ChartNewCustomers', 'count', byDefault),
  // The feature names of the next two charts look swapped, but are correct.
  kind('average_revenue_per_customer', 'ChartAvgRevPerSubscriber', 'currency', latest),
  kind('average_volume_per_user', 'ChartAvgRevPerCustomer', 'currency', {
    aggregationType: 'average',
    isDefaultEnabled: true,
  }),
  kind('churned_revenue', 'ChartChurnedRevenue', 'currency', { isInvertedValue: true }),
  kind('new_subscriber_count', 'ChartNewSubscribers', 'count'),
  kind('customer_lifetime_value', 'ChartLifetimeValue', 'currency', latest),
  kind('monthly_recurring_revenue', 'ChartMrr', 'currency', latest),
  kind('annual_recurring_revenue', 'ChartArr', 'currency', latest),
  kind('mrr_growth', 'ChartMrrGrowth', 'currency'),
  kind('arr_growth', 'ChartArrGrowth', 'currency'),
  kind('active_subscription_count', 'ChartActiveSubscribers', 'count', latest),
  kind('new_trial_count', 'ChartNewTrials', 'count'),
  kind('customer_churn_rate', 'ChartSubscriberChurnRate', 'percentage', {
    aggregationType: 'latest',
    isInvertedValue: true,
  }),
  kind('trial_conversion_rate', 'ChartTrialConversionRate', 'percentage', latest),
  kind('default_rule_impact_count', 'ChartHighRiskPayments', 'count', worseByDefault),
  kind('dispute_activity', 'ChartDisputeActivity', 'percentage', worseByDefault),
  kind('dispute_count', 'ChartDisputeCount', 'count', worseByDefault),
  kind('applications_new_user_count', null, 'count', ofPlatforms),
  kind('applications_gross_volume', null, 'currency', ofPlatforms),
  kind('applications_gross_earnings_volume', null, 'currency', ofPlatforms),
]

const byId: ReadonlyMap<string, ChartType> = new Map(CHART_TYPES.map((type) => [type.id, type]))

/** Routes and stored lists may contain an unknown id. */
export const findChartType = (id: string): ChartType | undefined => byId.get(id)
