/*
 * Holds the event names of the send-money flow in two tables, one for analytics and one for
 * metrics. Both are keyed by step and then by event, and each full name is the table's prefix
 * followed by those two keys, so `search_performed` under `select_recipient` ends in
 * 'select_recipient_search_performed'. The names are written out in full, so renaming a step or
 * event means changing its key and its string together.
 */
import { defineAnalyticsFor, defineMetricsFor } from '../../core/eventTables'

/** Of all steps of sending money. */
export const sendMoneyFlowAnalyticsEvents = defineAnalyticsFor('money_management_common_send_money_flow')({
  select_recipient: {
    events: {
      recipient_selected: 'money_management_common_send_money_flow_select_recipient_recipient_selected',
      search_performed: 'money_management_common_send_money_flow_select_recipient_search_performed',
    },
  },
  create_recipient: {
    events: {
      attempted: 'money_management_common_send_money_flow_create_recipient_attempted',
      succeeded: 'money_management_common_send_money_flow_create_recipient_succeeded',
      failed: 'money_management_common_send_money_flow_create_recipient_failed',
    },
  },
  kyc_collection: {
    events: { completed: 'money_management_common_send_money_flow_kyc_collection_completed' },
  },
  payout_details: {
    events: { no_valid_sources: 'money_management_common_send_money_flow_payout_details_no_valid_sources' },
  },
  submit_payout: {
    events: {
      attempted: 'money_management_common_send_money_flow_submit_payout_attempted',
      succeeded: 'money_management_common_send_money_flow_submit_payout_succeeded',
    },
  },
  cancel_payout: {
    events: {
      attempted: 'money_management_common_send_money_flow_cancel_payout_attempted',
      succeeded: 'money_management_common_send_money_flow_cancel_payout_succeeded',
    },
  },
})

/**
 * Not a mirror of the analytics table. It adds `failed` for submitting and cancelling a payout,
 * and has no entries for selecting a recipient or collecting KYC details. Its prefix contains
 * 'metrics', so an event found in both tables, such as `no_valid_sources`, has a different full
 * name in each.
 */
export const sendMoneyFlowMetricsEvents = defineMetricsFor('money_management_common_metrics_send_money_flow')(
  {
    submit_payout: {
      events: {
        attempted: 'money_management_common_metrics_send_money_flow_submit_payout_attempted',
        succeeded: 'money_management_common_metrics_send_money_flow_submit_payout_succeeded',
        failed: 'money_management_common_metrics_send_money_flow_submit_payout_failed',
      },
    },
    payout_details: {
      events: {
        no_valid_sources: 'money_management_common_metrics_send_money_flow_payout_details_no_valid_sources',
      },
    },
    create_recipient: {
      events: {
        attempted: 'money_management_common_metrics_send_money_flow_create_recipient_attempted',
        succeeded: 'money_management_common_metrics_send_money_flow_create_recipient_succeeded',
        failed: 'money_management_common_metrics_send_money_flow_create_recipient_failed',
      },
    },
    cancel_payout: {
      events: {
        attempted: 'money_management_common_metrics_send_money_flow_cancel_payout_attempted',
        succeeded: 'money_management_common_metrics_send_money_flow_cancel_payout_succeeded',
        failed: 'money_management_common_metrics_send_money_flow_cancel_payout_failed',
      },
    },
  },
)
