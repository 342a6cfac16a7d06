/*
 * Answers flag queries by merging the defaults with what the business has set.
 */
import type { Feature } from '../api/endpoints'

/** On for every business unless it overrides them. */
const onByDefault = [
  'ivro_mobile_new_ui_enabled',
  'ivro_mobile_holdra_send_enabled',
  'ivro_mobile_holdra_create_card_flow_enabled',
  'ivro_mobile_cardora_apple_pay_app_provisioning_enabled',
  'ivro_mobile_transfer_convert_enabled',
  'ivro_mobile_add_currency_enabled',
  'ivro_feedback_button_enabled',
]

export const flags: Feature = {
  query: {
    v2EvaluateFeatureFlagsV2: (_args, { business, testMode }) => {
      // A later pair replaces an earlier one with the same key, so gates win over business flags,
      // and both win over the defaults. A business flag of false thus switches a default off.
      const values = new Map([
        ...onByDefault.map((name) => [name, true] as const),
        ...business.flags,
        ...business.gates,
      ])
      return {
        __typename: 'FeatureFlagEvaluations',
        id: testMode && !business.testModeOnly ? business.testWorkspaceId : business.workspaceId,
        livemode: !testMode,
        evaluations: [...values].map(([key, value]) => ({ __typename: 'FeatureFlagEvaluation', key, value })),
      }
    },
  },
}
