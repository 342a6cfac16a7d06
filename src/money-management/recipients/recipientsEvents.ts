/*
 * Declares the analytics and metrics event names for recipients, grouped by action, so that
 * callers pick an event by key and don't write its name.
 */
import { defineAnalyticsFor, defineMetricsFor } from '../core/eventTables'

/**
 * Names are the prefix, the action and the step joined by underscores. The removal component reads
 * its group when its module loads, and its tests strip this prefix.
 */
export const recipientsAnalyticsEvents = defineAnalyticsFor('money_management_common_recipients')({
  close_recipient: {
    events: {
      submitted: 'money_management_common_recipients_close_recipient_submitted',
      succeeded: 'money_management_common_recipients_close_recipient_succeeded',
      failed: 'money_management_common_recipients_close_recipient_failed',
    },
  },
  remove_payout_method: {
    events: {
      submitted: 'money_management_common_recipients_remove_payout_method_submitted',
      succeeded: 'money_management_common_recipients_remove_payout_method_succeeded',
      failed: 'money_management_common_recipients_remove_payout_method_failed',
    },
  },
})

/**
 * Metrics start with `attempted` where analytics have `submitted`, and they cover closing a
 * recipient only.
 */
export const recipientsMetricsEvents = defineMetricsFor('money_management_common_metrics_recipients')({
  close_recipient: {
    events: {
      attempted: 'money_management_common_metrics_recipients_close_recipient_attempted',
      succeeded: 'money_management_common_metrics_recipients_close_recipient_succeeded',
      failed: 'money_management_common_metrics_recipients_close_recipient_failed',
    },
  },
})
