/*
 * Names the events recorded for a move of money, a currency conversion and a choice without valid
 * sources, once for analytics and once for metrics. Both tables have the same keys, so a caller
 * reads matching names under one path, such as move_money.events.attempted. A full name is the
 * table's prefix, the group's key and the event's key joined by underscores.
 */
import { defineAnalyticsFor, defineMetricsFor } from '../../core/eventTables'

export const transferMoneyFlowAnalyticsEvents = defineAnalyticsFor(
  'money_management_common_transfer_money_flow',
)({
  move_money: {
    events: {
      attempted: 'money_management_common_transfer_money_flow_move_money_attempted',
      succeeded: 'money_management_common_transfer_money_flow_move_money_succeeded',
    },
  },
  convert_currency: {
    events: {
      attempted: 'money_management_common_transfer_money_flow_convert_currency_attempted',
      succeeded: 'money_management_common_transfer_money_flow_convert_currency_succeeded',
    },
  },
  source_availability: {
    events: {
      no_valid_sources: 'money_management_common_transfer_money_flow_source_availability_no_valid_sources',
    },
  },
})

/**
 * The names are written out in full, so a new or renamed key needs its string changed with it,
 * here and in the analytics table.
 */
export const transferMoneyFlowMetricsEvents = defineMetricsFor(
  'money_management_common_metrics_transfer_money_flow',
)({
  move_money: {
    events: {
      attempted: 'money_management_common_metrics_transfer_money_flow_move_money_attempted',
      succeeded: 'money_management_common_metrics_transfer_money_flow_move_money_succeeded',
    },
  },
  convert_currency: {
    events: {
      attempted: 'money_management_common_metrics_transfer_money_flow_convert_currency_attempted',
      succeeded: 'money_management_common_metrics_transfer_money_flow_convert_currency_succeeded',
    },
  },
  source_availability: {
    events: {
      no_valid_sources:
        'money_management_common_metrics_transfer_money_flow_source_availability_no_valid_sources',
    },
  },
})
