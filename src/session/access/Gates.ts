import { useFeatureFlagV2 } from './useFeatureFlagV2'

/** The gates that the app knows. Any other gate that the server returns is ignored. */
export const Gates = [
  'instant_payouts_ga_alpha',
  'ios_enable_tap_to_pay',
  'v2_accounts_private_beta_tillbook',
  'mobile_ios_native_ai_assistant',
  'enable_payment_method_api_check_scan',
  'enable_payment_method_api_check_scan_testmode',
  'cardora_apple_pay_app_provisioning',
  'mobile_mirrel_promo',
  'ivro_mobile_transfer_convert_cohort',
] as const

export type Gate = (typeof Gates)[number]

export const useHasGate = (gate: Gate): boolean => useFeatureFlagV2().enabledGates.includes(gate)
