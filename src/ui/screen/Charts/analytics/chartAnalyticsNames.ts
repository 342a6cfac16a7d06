import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'

/** The analytics name of each chart type. */
export const CHART_TYPE_ENUM_BY_ID: Readonly<Record<ChartTypeId, string>> = {
  gross_volume: 'gross_volume_line_chart',
  net_volume: 'net_volume_line_chart',
  successful_charge_count: 'successful_charges_line_chart',
  new_customer_count: 'new_customers_line_chart',
  average_revenue_per_customer: 'average_volume_per_subscriber_line_chart',
  average_volume_per_user: 'average_volume_per_user_line_chart',
  churned_revenue: 'churned_revenue_volume_line_chart',
  new_subscriber_count: 'new_subscribers_line_chart',
  customer_lifetime_value: 'subscriber_lifetime_volume_line_chart',
  monthly_recurring_revenue: 'mrr_volume_line_chart',
  annual_recurring_revenue: 'arr_volume_line_chart',
  mrr_growth: 'mrr_growth_line_chart',
  arr_growth: 'arr_growth_line_chart',
  active_subscription_count: 'active_subscribers_line_chart',
  new_trial_count: 'new_trials_line_chart',
  customer_churn_rate: 'subscriber_churn_rate_line_chart',
  trial_conversion_rate: 'trial_conversion_rate_line_chart',
  default_rule_impact_count: 'high_risk_payments_line_chart',
  dispute_activity: 'dispute_rate_line_chart',
  dispute_count: 'disputes_line_chart',
  applications_new_user_count: 'applications_new_users_line_chart',
  applications_gross_volume: 'applications_gross_volume_line_chart',
  applications_gross_earnings_volume: 'applications_gross_earnings_volume_line_chart',
}
