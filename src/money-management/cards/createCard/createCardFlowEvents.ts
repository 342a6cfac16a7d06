/*
 * Holds the names of the events sent by the card creation flow, in two tables: one for what people
 * see and do, one for how requests end. Each table is made by a call that takes a prefix, followed
 * by a call that takes the events grouped by section. A full name is the prefix, the section and
 * the event joined by underscores, while the name of a view stops at the section. A helper builds
 * the country tag for some of the metrics.
 */
import { defineAnalyticsFor, defineMetricsFor } from '../../core/eventTables'

/**
 * The sections cardholder_draft and wallet have no viewed name, only events. Because the names are
 * written out in full, renaming a key doesn't change what is sent: card_result with done stays
 * money_management_common_create_card_flow_card_result_done until its string is edited too.
 */
export const createCardFlowAnalyticsEvents = defineAnalyticsFor('money_management_common_create_card_flow')({
  create_card: {
    viewed: 'money_management_common_create_card_flow_create_card',
    events: {
      submit: 'money_management_common_create_card_flow_create_card_submit',
      add_cardholder: 'money_management_common_create_card_flow_create_card_add_cardholder',
      toggle_ship_card: 'money_management_common_create_card_flow_create_card_toggle_ship_card',
      toggle_activate: 'money_management_common_create_card_flow_create_card_toggle_activate',
      discard: 'money_management_common_create_card_flow_create_card_discard',
    },
  },
  create_cardholder: {
    viewed: 'money_management_common_create_card_flow_create_cardholder',
    events: {
      submit: 'money_management_common_create_card_flow_create_cardholder_submit',
      back: 'money_management_common_create_card_flow_create_cardholder_back',
      discard: 'money_management_common_create_card_flow_create_cardholder_discard',
    },
  },
  cardholder_draft: {
    events: {
      edit: 'money_management_common_create_card_flow_cardholder_draft_edit',
      continue: 'money_management_common_create_card_flow_cardholder_draft_continue',
      skip: 'money_management_common_create_card_flow_cardholder_draft_skip',
    },
  },
  card_result: {
    viewed: 'money_management_common_create_card_flow_card_result',
    events: {
      manage_card: 'money_management_common_create_card_flow_card_result_manage_card',
      done: 'money_management_common_create_card_flow_card_result_done',
    },
  },
  wallet: {
    events: {
      toggle_instructions: 'money_management_common_create_card_flow_wallet_toggle_instructions',
      add: 'money_management_common_create_card_flow_wallet_add',
    },
  },
})

/**
 * In useCardSubmission, attempted is counted before the terms are sent, so a failed terms update
 * also counts as a failed create_card. Its country tag is in upper case: 'us' becomes { country:
 * 'US' }, and an empty country gives no tags.
 */
export const createCardFlowMetricsEvents = defineMetricsFor(
  'money_management_common_metrics_create_card_flow',
)({
  create_card: {
    events: {
      attempted: 'money_management_common_metrics_create_card_flow_create_card_attempted',
      succeeded: 'money_management_common_metrics_create_card_flow_create_card_succeeded',
      failed: 'money_management_common_metrics_create_card_flow_create_card_failed',
    },
  },
  create_cardholder: {
    events: {
      attempted: 'money_management_common_metrics_create_card_flow_create_cardholder_attempted',
      succeeded: 'money_management_common_metrics_create_card_flow_create_cardholder_succeeded',
      failed: 'money_management_common_metrics_create_card_flow_create_cardholder_failed',
    },
  },
  fetch_sensitive_details: {
    events: {
      attempted: 'money_management_common_metrics_create_card_flow_fetch_sensitive_details_attempted',
      succeeded: 'money_management_common_metrics_create_card_flow_fetch_sensitive_details_succeeded',
      failed: 'money_management_common_metrics_create_card_flow_fetch_sensitive_details_failed',
    },
  },
})

/** The tags of `attempted` and `succeeded`. `failed` has only `expected_error`. */
export const countryTags = (merchantCountry: string) =>
  merchantCountry ? { country: merchantCountry.toUpperCase() } : undefined
