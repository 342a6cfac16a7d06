import { gql } from '@wisp/data'
import { analyticsAggregatedMetricFragment } from './analyticsAggregatedMetricFragment'
import type {
  GrossVolumeChartQuery,
  GrossVolumeChartQueryVariables,
  NetVolumeChartQuery,
  NetVolumeChartQueryVariables,
  SuccessfulChargeCountChartQuery,
  SuccessfulChargeCountChartQueryVariables,
  NewCustomerCountChartQuery,
  NewCustomerCountChartQueryVariables,
  AverageVolumePerUserChartQuery,
  AverageVolumePerUserChartQueryVariables,
  DefaultRuleImpactCountChartQuery,
  DefaultRuleImpactCountChartQueryVariables,
  DisputeActivityChartQuery,
  DisputeActivityChartQueryVariables,
  DisputeCountChartQuery,
  DisputeCountChartQueryVariables,
  PlatformConnectedAccountsCountQuery,
  PlatformConnectedAccountsCountQueryVariables,
  PlatformGrossVolumeCountQuery,
  PlatformGrossVolumeCountQueryVariables,
  PlatformCollectedFeesCountQuery,
  PlatformCollectedFeesCountQueryVariables,
} from './chartQueries.generated'

export const grossVolumeChartQuery = gql<GrossVolumeChartQuery, GrossVolumeChartQueryVariables>`
  query GrossVolumeChartQuery($input: OpenapiGetAjaxChartsGrossVolumeInput, $v1Context: V1ContextInput!) {
    chartData: ajaxChartsGrossVolume(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/gross_volume") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const netVolumeChartQuery = gql<NetVolumeChartQuery, NetVolumeChartQueryVariables>`
  query NetVolumeChartQuery($input: OpenapiGetAjaxChartsNetVolumeInput, $v1Context: V1ContextInput!) {
    chartData: ajaxChartsNetVolume(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/net_volume") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const successfulChargeCountChartQuery = gql<
  SuccessfulChargeCountChartQuery,
  SuccessfulChargeCountChartQueryVariables
>`
  query SuccessfulChargeCountChartQuery(
    $input: OpenapiGetAjaxChartsSuccessfulChargeCountInput
    $v1Context: V1ContextInput!
  ) {
    chartData: ajaxChartsSuccessfulChargeCount(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/successful_charge_count") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const newCustomerCountChartQuery = gql<
  NewCustomerCountChartQuery,
  NewCustomerCountChartQueryVariables
>`
  query NewCustomerCountChartQuery(
    $input: OpenapiGetAjaxChartsNewCustomerCountInput
    $v1Context: V1ContextInput!
  ) {
    chartData: ajaxChartsNewCustomerCount(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/new_customer_count") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const averageVolumePerUserChartQuery = gql<
  AverageVolumePerUserChartQuery,
  AverageVolumePerUserChartQueryVariables
>`
  query AverageVolumePerUserChartQuery(
    $input: OpenapiGetAjaxChartsAverageVolumePerUserInput
    $v1Context: V1ContextInput!
  ) {
    chartData: ajaxChartsAverageVolumePerUser(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/average_volume_per_user") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const defaultRuleImpactCountChartQuery = gql<
  DefaultRuleImpactCountChartQuery,
  DefaultRuleImpactCountChartQueryVariables
>`
  query DefaultRuleImpactCountChartQuery(
    $input: OpenapiGetAjaxChartsDefaultRuleImpactCountInput
    $v1Context: V1ContextInput!
  ) {
    chartData: ajaxChartsDefaultRuleImpactCount(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/default_rule_impact_count") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const disputeActivityChartQuery = gql<DisputeActivityChartQuery, DisputeActivityChartQueryVariables>`
  query DisputeActivityChartQuery(
    $input: OpenapiGetAjaxChartsDisputeActivityInput
    $v1Context: V1ContextInput!
  ) {
    chartData: ajaxChartsDisputeActivity(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/dispute_activity") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const disputeCountChartQuery = gql<DisputeCountChartQuery, DisputeCountChartQueryVariables>`
  query DisputeCountChartQuery($input: OpenapiGetAjaxChartsDisputeCountInput, $v1Context: V1ContextInput!) {
    chartData: ajaxChartsDisputeCount(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/dispute_count") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const platformConnectedAccountsCountQuery = gql<
  PlatformConnectedAccountsCountQuery,
  PlatformConnectedAccountsCountQueryVariables
>`
  query PlatformConnectedAccountsCountQuery(
    $input: OpenapiGetAjaxChartsApplicationsNewUserCountInput
    $v1Context: V1ContextInput!
  ) {
    chartData: ajaxChartsApplicationsNewUserCount(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/applications/new_user_count") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const platformGrossVolumeCountQuery = gql<
  PlatformGrossVolumeCountQuery,
  PlatformGrossVolumeCountQueryVariables
>`
  query PlatformGrossVolumeCountQuery(
    $input: OpenapiGetAjaxChartsApplicationsGrossVolumeInput
    $v1Context: V1ContextInput!
  ) {
    chartData: ajaxChartsApplicationsGrossVolume(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/applications/gross_volume") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

export const platformCollectedFeesCountQuery = gql<
  PlatformCollectedFeesCountQuery,
  PlatformCollectedFeesCountQueryVariables
>`
  query PlatformCollectedFeesCountQuery(
    $input: OpenapiGetAjaxChartsApplicationsGrossEarningsVolumeInput
    $v1Context: V1ContextInput!
  ) {
    chartData: ajaxChartsApplicationsGrossEarningsVolume(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/charts/applications/gross_earnings_volume") {
      ...AnalyticsAggregatedMetricFragment
    }
  }
  ${analyticsAggregatedMetricFragment}
`

/** The chart types that have their own endpoint. */
export const chartQueries = {
  gross_volume: grossVolumeChartQuery,
  net_volume: netVolumeChartQuery,
  successful_charge_count: successfulChargeCountChartQuery,
  new_customer_count: newCustomerCountChartQuery,
  average_volume_per_user: averageVolumePerUserChartQuery,
  default_rule_impact_count: defaultRuleImpactCountChartQuery,
  dispute_activity: disputeActivityChartQuery,
  dispute_count: disputeCountChartQuery,
  applications_new_user_count: platformConnectedAccountsCountQuery,
  applications_gross_volume: platformGrossVolumeCountQuery,
  applications_gross_earnings_volume: platformCollectedFeesCountQuery,
}
