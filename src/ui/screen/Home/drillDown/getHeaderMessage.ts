/*
 * Turns a chart type into the message descriptor that titles the list under that chart. The table
 * covers the whole chart type union, while the exported lookup accepts a plain string and falls
 * back to null, so a caller can pass an unchecked value. Formatting is left to the caller.
 */
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { lookUp } from '@/utils/lookUp'
import type { MessageDescriptor } from '@wisp/intl'
import { chartListMessages } from './chartListMessages'

const { headers } = chartListMessages

/**
 * The Record type makes the compiler demand an entry for each ChartTypeId, so a newly added chart
 * type fails type checking until it has a header here. Charts may share one: churned_revenue and
 * customer_churn_rate both give recentlyCanceledSubscriptions.
 */
const headerOfChart: Readonly<Record<ChartTypeId, MessageDescriptor>> = {
  gross_volume: headers.topCustomersByVolume,
  net_volume: headers.topCustomersByNetRevenue,
  average_volume_per_user: headers.customersByAvgSpend,
  average_revenue_per_customer: headers.subscribersByRevenue,
  monthly_recurring_revenue: headers.activeSubscriptionsByMrr,
  annual_recurring_revenue: headers.activeSubscriptionsByArr,
  successful_charge_count: headers.recentSuccessfulPayments,
  default_rule_impact_count: headers.highRiskPayments,
  dispute_activity: headers.openDisputes,
  dispute_count: headers.openDisputes,
  new_customer_count: headers.recentlyJoinedCustomers,
  churned_revenue: headers.recentlyCanceledSubscriptions,
  customer_churn_rate: headers.recentlyCanceledSubscriptions,
  new_subscriber_count: headers.recentlyAddedSubscriptions,
  mrr_growth: headers.recentlyAddedSubscriptions,
  arr_growth: headers.recentlyAddedSubscriptions,
  customer_lifetime_value: headers.longestTenuredCustomers,
  active_subscription_count: headers.activeSubscriptions,
  new_trial_count: headers.activeTrials,
  trial_conversion_rate: headers.activeTrials,
  applications_new_user_count: headers.recentlyOnboardedAccounts,
  applications_gross_volume: headers.comingSoon,
  applications_gross_earnings_volume: headers.comingSoon,
}

/** The title of the list under a chart; null for an unknown chart type. */
export const getHeaderMessage = (chartType: string): MessageDescriptor | null =>
  lookUp(headerOfChart, chartType) ?? null
