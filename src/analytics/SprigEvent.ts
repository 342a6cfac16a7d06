/** Events known to the survey service. Each may trigger a survey. */
export const SprigEvent = {
  APP_OPENED: 'app_opened',
  PAYMENT_SUCCESS: 'payment_success',
  CREATE_CUSTOMER_SUCCESS: 'create_customer_success',
  REFUND_REQUESTED: 'refund_requested',
  PAYOUT_SUCCESS: 'payout_success',
  SUBSCRIPTION_SUCCESS: 'subscription_success',
  NOTIFICATIONS_OPENED: 'notifications_opened',
  CHART_PREFERENCES_OPENED: 'chart_preferences_opened',
  UNIVERSAL_ACTION_CLICKED: 'universal_action_clicked',
  CONTEXTUAL_ACTION_CLICKED: 'contextual_action_clicked',
} as const

/**
 * Names of the attributes used with the survey service. `as const` gives each value its literal
 * type, so code that expects one of these names rejects a misspelt one at compile time.
 */
export const SPRIG_ATTRIBUTES = { MERCHANT_ID: 'merchant_id', APP_VERSION: 'app_version' } as const
