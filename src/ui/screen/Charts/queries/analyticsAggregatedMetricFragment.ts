/*
 * Defines the fields shared by the chart queries, renaming snake_case ones to camelCase and asking
 * for `percent_change` through `expand`.
 */
import { gql } from '@wisp/data'

export const analyticsAggregatedMetricFragment = gql`
  fragment AnalyticsAggregatedMetricFragment on OpenapiAnalyticsAggregatedMetric
  @params(expand: ["percent_change"]) {
    average
    currency
    data {
      endTime: end_time
      startTime: start_time
      value
    }
    estimated
    lastJobDate: last_job_date
    percentChange: percent_change
    showDelayedDataWarning: show_delayed_data_warning
    total
    unit
  }
`
