/*
 * Sorts chart types into groups and looks up the group of a given type, which other modules use to
 * choose the query, the period filter and the screen's content.
 */
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'

// Chart types, grouped by the kind of records that their drill-down list shows.

export const CUSTOMER_SPEND_CHART_TYPES: readonly ChartTypeId[] = [
  'gross_volume',
  'net_volume',
  'average_volume_per_user',
  'average_revenue_per_customer',
  'monthly_recurring_revenue',
  'annual_recurring_revenue',
]

/**
 * Both show payments, but buildPaymentsListInput filters the first by successful status and the
 * second by elevated risk.
 */
export const PAYMENTS_LIST_CHART_TYPES: readonly ChartTypeId[] = [
  'successful_charge_count',
  'default_rule_impact_count',
]

export const DISPUTES_LIST_CHART_TYPES: readonly ChartTypeId[] = ['dispute_activity', 'dispute_count']

/**
 * One group, though the status asked for differs by chart: canceled, trialing or active.
 */
export const SUBSCRIPTIONS_LIST_CHART_TYPES: readonly ChartTypeId[] = [
  'churned_revenue',
  'new_subscriber_count',
  'customer_lifetime_value',
  'active_subscription_count',
  'new_trial_count',
  'customer_churn_rate',
  'trial_conversion_rate',
  'mrr_growth',
  'arr_growth',
]

/** These have a header and no list yet. */
export const PLEXA_PLACEHOLDER_CHART_TYPES: readonly ChartTypeId[] = [
  'applications_gross_volume',
  'applications_gross_earnings_volume',
]

export type ChartListKind =
  'customerSpend' | 'payments' | 'disputes' | 'subscriptions' | 'newCustomers' | 'connectedAccounts'

/**
 * No type is in two groups, so the order of the checks does not matter. A type that is in no group
 * gives null, and the full list then shows "Coming soon" instead of records.
 */
export function getChartListKind(chartType: ChartTypeId): ChartListKind | null {
  if (CUSTOMER_SPEND_CHART_TYPES.includes(chartType)) return 'customerSpend'
  if (PAYMENTS_LIST_CHART_TYPES.includes(chartType)) return 'payments'
  if (DISPUTES_LIST_CHART_TYPES.includes(chartType)) return 'disputes'
  if (SUBSCRIPTIONS_LIST_CHART_TYPES.includes(chartType)) return 'subscriptions'
  if (chartType === 'new_customer_count') return 'newCustomers'
  return chartType === 'applications_new_user_count' ? 'connectedAccounts' : null
}
