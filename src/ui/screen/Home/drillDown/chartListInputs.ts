/*
 * Turns a chart type into the query parameters of its drill-down list: the ranking field, the
 * subscription status, the period and the payment filter. The input builders pass on the range
 * they are given, so whether a period applies has to be settled with getChartListCreatedRange.
 */
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type {
  OpenapiGetAjaxAllCustomersInput,
  OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput,
  OpenapiTimestampRangeInput,
} from '@contracts/v1.generated'
import { getChartListKind } from './chartListKinds'

/** How customers are ranked. */
export function getSortFieldForChart(chartType: ChartTypeId): 'gross_volume' | 'net_volume' | 'mrr' {
  // Charts of recurring revenue rank by 'mrr', and so does average revenue per customer. The
  // default also takes in 'average_volume_per_user'.
  switch (chartType) {
    case 'net_volume':
      return 'net_volume'
    case 'average_revenue_per_customer':
    case 'monthly_recurring_revenue':
    case 'annual_recurring_revenue':
      return 'mrr'
    default:
      return 'gross_volume'
  }
}

/**
 * Charts about losses list canceled subscriptions and charts about trials list trials. The others,
 * such as 'mrr_growth', fall back to active ones.
 */
export function getSubscriptionStatusForChart(chartType: ChartTypeId): 'canceled' | 'trialing' | 'active' {
  switch (chartType) {
    case 'churned_revenue':
    case 'customer_churn_rate':
      return 'canceled'
    case 'new_trial_count':
    case 'trial_conversion_rate':
      return 'trialing'
    default:
      return 'active'
  }
}

/** The chart's period, for lists that are filtered by creation time. Undefined for lists of the current state. */
export function getChartListCreatedRange(
  chartType: ChartTypeId,
  created: OpenapiTimestampRangeInput | undefined,
): OpenapiTimestampRangeInput | undefined {
  // With a range of 1 to 2, 'dispute_count' gets that same range object back and 'gross_volume'
  // gets undefined.
  const kind = getChartListKind(chartType)
  return kind === 'newCustomers' || kind === 'payments' || kind === 'disputes' ? created : undefined
}

export const buildNewCustomersListInput = (
  created: OpenapiTimestampRangeInput | undefined,
  limit: number,
): OpenapiGetAjaxAllCustomersInput => ({ created, limit })

/** Only the payments that the chart counts. */
export const buildPaymentsListInput = (
  chartType: ChartTypeId,
  created: OpenapiTimestampRangeInput | undefined,
  limit: number,
): OpenapiGetAjaxPaymentIntentsWithLegacyChargesInput => ({
  created,
  limit,
  client_source: 'mobile_app',
  ...(chartType === 'default_rule_impact_count' ? { risk: 'elevated' } : { status: ['successful'] }),
})
