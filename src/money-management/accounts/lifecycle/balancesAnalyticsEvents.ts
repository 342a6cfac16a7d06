/*
 * Holds the analytics event names of the account and currency flows in one table, grouped by flow.
 * Callers take a group and send its names, so no event name is spelled out at the place where it
 * is sent.
 */
import { defineAnalyticsFor } from '../../core/eventTables'

/**
 * The deletion flow indexes this table with its `DeletionFlow` value, so `remove_currency` and
 * `close_financial_account` must keep those keys and the same set of events. Evaluations that stop
 * before a confirmation are reported under `delete_currency_flow`. The tests compare the last word
 * of a name, such as `submitted`.
 */
export const balancesAnalyticsEvents = defineAnalyticsFor('money_management_common_balances')({
  create_financial_account: {
    events: {
      submitted: 'money_management_common_balances_create_financial_account_submitted',
      succeeded: 'money_management_common_balances_create_financial_account_succeeded',
      failed: 'money_management_common_balances_create_financial_account_failed',
      initialization_failed:
        'money_management_common_balances_create_financial_account_initialization_failed',
    },
  },
  remove_currency: {
    viewed: 'money_management_common_balances_remove_currency',
    events: {
      submitted: 'money_management_common_balances_remove_currency_submitted',
      succeeded: 'money_management_common_balances_remove_currency_succeeded',
      failed: 'money_management_common_balances_remove_currency_failed',
    },
  },
  close_financial_account: {
    viewed: 'money_management_common_balances_close_financial_account',
    events: {
      submitted: 'money_management_common_balances_close_financial_account_submitted',
      succeeded: 'money_management_common_balances_close_financial_account_succeeded',
      failed: 'money_management_common_balances_close_financial_account_failed',
    },
  },
  delete_currency_flow: {
    events: {
      blocked: 'money_management_common_balances_delete_currency_flow_blocked',
      initialization_failed: 'money_management_common_balances_delete_currency_flow_initialization_failed',
    },
  },
  add_currency: {
    events: {
      submitted: 'money_management_common_balances_add_currency_submitted',
      succeeded: 'money_management_common_balances_add_currency_succeeded',
      failed: 'money_management_common_balances_add_currency_failed',
    },
  },
})
