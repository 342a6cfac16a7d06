/*
 * Declares event names for the attach component and its error boundary, one table for analytics
 * and one for metrics. The define functions return each table unchanged.
 */
import { defineAnalyticsFor, defineMetricsFor } from './eventTables'

export const coreAnalyticsEvents = defineAnalyticsFor('money_management_common')({
  attach_component: { viewed: 'money_management_common_attach_component' },
  attach_error_boundary: { events: { error: 'money_management_common_attach_error_boundary_error' } },
})

export const coreMetricsEvents = defineMetricsFor('money_management_common_metrics')({
  attach_error_boundary: { events: { error: 'money_management_common_metrics_attach_error_boundary_error' } },
})
