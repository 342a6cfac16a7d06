// This file imports nothing: the key-value storages, the secure store and the logs all need it.

/** The names under which the phone's secure store keeps credentials and a few markers. */
export const SecureStorageKeys = {
  sessionID: 'com.zorvak.tillbook.sessionId',
  sessionAPIKey: 'com.zorvak.tillbook.sessionAPIKey',
  authToken: 'com.zorvak.tillbook.authToken',
  requestSignKey: 'com.zorvak.tillbook.requestSignKey',
  reauthPassword: 'com.zorvak.tillbook.reauthPassword',
  biometricEnrollmentBinding: 'com.zorvak.tillbook.biometricEnrollmentBinding',
  lastKnownUserEmail: 'com.zorvak.tillbook.lastKnownUserEmail',
  storedSessionPromptRolloutStatus: 'com.zorvak.tillbook.storedSessionPromptRolloutStatus',
  lastSeenInstallationTime: 'com.zorvak.tillbook.lastSeenInstallationTime',
  appLockInstallationTime: 'com.zorvak.tillbook.appLockInstallationTime',
} as const

/** Keys without anything personal in them: logs name them in full. */
export const plainKeys: readonly string[] = [
  ...Object.values(SecureStorageKeys),
  'analytics_events',
  'android_device_pref_unique_id',
  'appearance',
  'attribution_apple_ads_state',
  'attribution_install_id',
  'attribution_login_tracked',
  'attribution_skan_first_launch_state',
  'biometricAuthEnabled',
  'debug_notification_log',
  'debug_settings',
  'feature_flag_overrides',
  'keychain_accessibility_migrated',
  'lastSelectedPaymentMethod',
  'last_business',
  'local_dev',
  'machine_identifier',
  'migrated_graph_filter',
  'native_migration_build_version',
  'native_migration_credentials_ended',
  'native_migration_user_data_ended',
  'privacyScreenEnabled',
  'private_machine_identifier',
  'push_notification_handled_cold_start_id',
  'push_notification_permission_dialog_shown',
  'push_notification_token',
  'push_notification_unregistration_due',
  'reauthBiometricAuthEnabled',
  'whats_new_force_auto_present_on_next_launch',
  'whats_new_is_initialized',
  'whats_new_viewed_item_ids',
]

type KeyPattern = {
  matches: RegExp
  kind: string
  /** "user" keys are removed on sign-out; "device" keys are kept. */
  owner: 'user' | 'device'
}

/** Keys that contain an account, a mode or a widget id. The first match wins. */
export const keyPatterns: readonly KeyPattern[] = [
  {
    matches: /^balances_has_financial_accounts-.+$/,
    kind: 'balances_has_financial_accounts-<account>-<mode>',
    owner: 'user',
  },
  { matches: /^enabled_charts-.+$/, kind: 'enabled_charts-<account>', owner: 'user' },
  { matches: /^charts_filter_and_units-.+$/, kind: 'charts_filter_and_units-<account>', owner: 'user' },
  {
    matches: /^account_status_banner_dismissed:.+$/,
    kind: 'account_status_banner_dismissed:<account>',
    owner: 'user',
  },
  {
    matches: /^mirrelPromoSheet:dismissed:.+$/,
    kind: 'mirrelPromoSheet:dismissed:<account>',
    owner: 'device',
  },
  {
    matches: /^feedbackPrompt:autoDismissed:.+$/,
    kind: 'feedbackPrompt:autoDismissed:<account>',
    owner: 'device',
  },
  { matches: /^.+-tap-to-pay-onboarded$/, kind: '<account>-tap-to-pay-onboarded', owner: 'user' },
  { matches: /^.+-tap-to-pay-location-live$/, kind: '<account>-tap-to-pay-location-live', owner: 'user' },
  { matches: /^.+-tap-to-pay-location-test$/, kind: '<account>-tap-to-pay-location-test', owner: 'user' },
  { matches: /^payment_notes-.+$/, kind: 'payment_notes-<account>-<mode>', owner: 'user' },
  { matches: /^TodayWidget:config:\d+$/, kind: 'TodayWidget:config:<widget>', owner: 'user' },
  { matches: /^TodayWidget:data:\d+$/, kind: 'TodayWidget:data:<widget>', owner: 'user' },
]

/**
 * Every user storage with a fixed key. Sign-out removes these even if they were never opened since launch, so add each
 * new user storage to this list or to the patterns above.
 */
const fixedUserKeys: ReadonlySet<string> = new Set([
  'analytics_events',
  'biometricAuthEnabled',
  'biometricEnrollmentBindingVersion',
  'feature_flags_v2_cache',
  'lastSelectedPaymentMethod',
  'last_business',
  'privacyScreenEnabled',
  'push_notification_handled_cold_start_id',
  'push_notification_permission_dialog_shown',
  'push_notification_token',
  'reauthBiometricAuthEnabled',
  'spotlight_tour_state_v2',
])

export function isUserKey(key: string): boolean {
  return fixedUserKeys.has(key) || keyPatterns.find(({ matches }) => matches.test(key))?.owner === 'user'
}
