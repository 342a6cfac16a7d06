/**
 * Lists the feature flags that the app knows, grouped by section and labelled for display. The
 * section helper expands plain flag names into entries and has labelOf derive their labels, while
 * an entry that needs its own label or marker is written out in full. The plain name list at the
 * end comes from the same catalogue, without the local-only entries, and the flag provider uses it
 * to filter the server's answer.
 */
type Entry = {
  /**
   * Compared as a whole with the keys from the server, so a misspelt name would never match.
   */
  flag: string
  label: string
  section: string
  /** Exists only as a local override: the server never evaluates it. */
  localOnly?: true
}

const section = (name: string, flags: readonly string[]): Entry[] =>
  flags.map((flag) => ({ flag, label: labelOf(flag), section: name }))

/**
 * For example, ivro_mobile_new_ui_enabled becomes 'New ui enabled' and mmc_enable_cross_border_obt
 * becomes 'Enable cross border obt'. A name without a listed prefix keeps all its words:
 * direct_fa_au_alpha_v2 becomes 'Direct fa au alpha v2'.
 */
const labelOf = (flag: string) => {
  // The longer prefix must come first: with ivro ahead of it, ivro_mobile_new_ui_enabled would
  // lose only ivro_ and keep the word mobile.
  const words = flag.replace(/^(ivro_mobile|ivro|mmc)_/, '').replaceAll('_', ' ')
  return words.charAt(0).toUpperCase() + words.slice(1)
}

/** The catalogue that the debug screen shows. A flag that is missing here is never enabled by the server. */
export const FeatureFlagEntries: readonly Entry[] = [
  ...section('Look', [
    'ivro_mobile_new_ui_enabled',
    'ivro_mobile_new_ui_killswitch',
    'ivro_mobile_ds_native_bottom_sheet_enabled',
    'ivro_mobile_ds_native_menus_enabled',
  ]),
  ...section('App', [
    'ivro_android_disable_privacy_screen',
    'ivro_disable_mobile_reauth_acf_webview',
    'ivro_feedback_button_enabled',
    'ivro_mobile_disable_customer_creation',
    'ivro_mobile_disable_mirrel_promo',
    'ivro_mobile_disable_tap_to_pay_onboarding_education',
    'ivro_mobile_help_in_app_browser',
    'ivro_mobile_recovered_session_prompt_enabled',
    'ivro_mobile_wisp_errors_enabled',
    'ivro_mobile_wisp_metrics_enabled',
  ]),
  { flag: 'ivro_mobile_in_app_web_tillbook', label: 'In-app web Tillbook', section: 'App', localOnly: true },
  ...section('Sending and payouts', [
    'global_payouts_eu_private_preview',
    'global_payouts_instant_payouts_circuit_breaker',
    'global_payouts_tillbook_au_instant_to_bank',
    'global_payouts_tillbook_rtp',
    'global_payouts_tillbook_sepa_instant',
    'ivro_mobile_disable_international_send',
    'ivro_mobile_disable_send_money_close_confirmation',
    'ivro_mobile_disable_send_money_for_app_update',
    'ivro_mobile_disable_send_recipient_creation',
    'ivro_mobile_holdra_send_enabled',
    'outbound_payments_disabled_debit_cards_eu',
    'outbound_payments_disabled_debit_cards_uk',
    'recipient_payouts_cbp_phase_5_kyc_updates_private_preview',
  ]),
  ...section('Balances and accounts', [
    'business_network_fa_to_fa_transfer',
    'bypass_dda_single_currency_restriction',
    'direct_fa_au_alpha_v2',
    'enable_business_network_fa_to_fa_transfers_aud',
    'enable_financial_account_dda_experience',
    'enable_managed_charge_card',
    'enable_money_management_transactions_search_list_view',
    'enable_project_ombrel_ousd',
    'enable_stablecoin_currency_bucketing_in_ui',
    'financial_address_v2_tillbook',
    'ivro_mobile_add_currency_enabled',
    'ivro_mobile_transfer_convert_enabled',
    'mmc_display_stablecoin_us_bank_account_bic',
    'mmc_enable_cross_border_obt',
    'mmc_enable_crypto_investment_vaults',
    'mmc_enable_financial_account_types_filter',
    'mmc_enable_holdra_au_alpha',
    'mmc_enable_holdra_ca_alpha',
    'mmc_mobile_fee_inclusive_currency_conversion',
    'mmc_outbound_flows_network_params',
    'transactions_list_unified_balance_transactions',
    'vellast_fa_enable_private_preview',
  ]),
  ...section('Cards', [
    'ivro_mobile_cardora_apple_pay_app_provisioning_enabled',
    'ivro_mobile_holdra_create_card_flow_enabled',
    'spend_management_expenses_tab',
  ]),
]

/**
 * Typed as plain strings so that includes accepts any key from the server.
 */
export const FeatureFlags: readonly string[] = FeatureFlagEntries.filter(({ localOnly }) => !localOnly).map(
  ({ flag }) => flag,
)
