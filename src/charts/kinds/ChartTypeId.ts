/** The kinds of chart. Stored preferences, routes and widgets name them by these ids: never rename one. */
export const chartTypeIds = [
  'gross_volume',
  'net_volume',
  'successful_charge_count',
  'new_customer_count',
  'average_revenue_per_customer',
  'average_volume_per_user',
  'churned_revenue',
  'new_subscriber_count',
  'customer_lifetime_value',
  'monthly_recurring_revenue',
  'annual_recurring_revenue',
  'mrr_growth',
  'arr_growth',
  'active_subscription_count',
  'new_trial_count',
  'customer_churn_rate',
  'trial_conversion_rate',
  'default_rule_impact_count',
  'dispute_activity',
  'dispute_count',
  'applications_new_user_count',
  'applications_gross_volume',
  'applications_gross_earnings_volume',
] as const

export type ChartTypeId = (typeof chartTypeIds)[number]

export const isChartTypeId = (id: unknown): id is ChartTypeId => chartTypeIds.some((known) => known === id)
