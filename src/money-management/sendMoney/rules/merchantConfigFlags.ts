/** The flags that decide which money movement features a merchant has. A missing flag is off. */
export type MerchantConfigFlags = {
  readonly global_payouts_instant_payouts_circuit_breaker?: boolean
  readonly global_payouts_eu_private_preview?: boolean
  readonly outbound_payments_disabled_debit_cards_uk?: boolean
  readonly outbound_payments_disabled_debit_cards_eu?: boolean
  readonly money_management_enabled?: boolean
  readonly global_payouts_tillbook_rtp?: boolean
  readonly global_payouts_tillbook_sepa_instant?: boolean
  readonly global_payouts_tillbook_au_instant_to_bank?: boolean
  readonly payout_links_multi_currency?: boolean
  readonly global_payouts_tax_reporting_1099_tin?: boolean
  readonly global_payouts_tax_reporting_w8w9?: boolean
  readonly bacs_inbound_transfers_tillbook?: boolean
}

/** For merchants who do not send money abroad. */
export const NO_MERCHANT_CONFIG_FLAGS: MerchantConfigFlags = {
  global_payouts_instant_payouts_circuit_breaker: false,
  global_payouts_eu_private_preview: false,
  outbound_payments_disabled_debit_cards_uk: false,
  outbound_payments_disabled_debit_cards_eu: false,
  money_management_enabled: false,
  global_payouts_tillbook_rtp: false,
  global_payouts_tillbook_sepa_instant: false,
  global_payouts_tillbook_au_instant_to_bank: false,
}
