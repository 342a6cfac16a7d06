/** The chart types that load by running a data story; every other type has its own endpoint. */
export const CHART_DATA_STORY_MAP = {
  monthly_recurring_revenue: 'billing_analytics.streaming_analytics_mrr.1',
  annual_recurring_revenue: 'billing_analytics.streaming_analytics_mrr.1',
  mrr_growth: 'billing_analytics.streaming_analytics_mrr_growth.1',
  arr_growth: 'billing_analytics.streaming_analytics_mrr_growth.1',
  active_subscription_count: 'billing_analytics.streaming_analytics_active_subscribers.1',
  new_subscriber_count: 'billing_analytics.streaming_analytics_new_subscribers.1',
  churned_revenue: 'billing_analytics.streaming_analytics_churned_revenue.1',
  new_trial_count: 'billing_analytics.streaming_analytics_new_trials.1',
  customer_churn_rate: 'billing_analytics.streaming_analytics_subscriber_churn_rate.1',
  trial_conversion_rate: 'billing_analytics.streaming_analytics_trial_conversion_rate.1',
  average_revenue_per_customer: 'billing_analytics.streaming_analytics_arpu.1',
  customer_lifetime_value: 'billing_analytics.streaming_analytics_subscriber_ltv.1',
} as const

/**
 * Derived from the map's keys, so adding an entry there extends this type and the check below
 * together.
 */
export type StoryChartTypeId = keyof typeof CHART_DATA_STORY_MAP

/**
 * Object.hasOwn ignores inherited names, so 'toString' is not taken for a chart. 'mrr_growth'
 * passes and 'gross_volume' does not. After a true result the id can index the map. The reverse is
 * ambiguous, because the MRR and ARR types share their stories.
 */
export const isStoryChartType = (id: string): id is StoryChartTypeId =>
  Object.hasOwn(CHART_DATA_STORY_MAP, id)
