/** The codes with which the server refuses a recipient's details or payout method. */
export const V2ErrorCodes = {
  DOB_AGE_RESTRICTION: 'dob_age_restriction',
  DOB_INVALID: 'dob_invalid',
  ADDRESS_STATE_INVALID: 'address_state_invalid',
  ADDRESS_POSTAL_CODE_INVALID: 'address_postal_code_invalid',
  ADDRESS_CHARACTERS_INVALID: 'address_characters_invalid',
  PO_BOX_ADDRESS_NOT_ALLOWED: 'po_box_address_not_allowed',
  CRYPTO_REGULATED_STATE_NOT_ALLOWED: 'crypto_regulated_state_not_allowed',
  INVALID_DESTINATION_BANK_ACCOUNT: 'invalid_destination_bank_account',
  BLOCKED_DESTINATION_BANK_ACCOUNT: 'blocked_destination_bank_account',
  UNSUPPORTED_DESTINATION_BANK: 'unsupported_destination_bank',
  LIMIT_DESTINATION_BANK_ACCOUNT: 'limit_destination_bank_account',
  INVALID_US_BANK_ACCOUNT: 'invalid_us_bank_account',
  INVALID_DESTINATION_CRYPTO_WALLET: 'invalid_destination_crypto_wallet',
  UNSUPPORTED_DESTINATION_CRYPTO_WALLET: 'unsupported_destination_crypto_wallet',
  BLOCKED_DESTINATION_CRYPTO_WALLET: 'blocked_destination_crypto_wallet',
  LIMIT_DESTINATION_CRYPTO_WALLET: 'limit_destination_crypto_wallet',
  INVALID_PAYOUT_METHOD_DATA: 'invalid_payout_method_data',
  INVALID_PIX_KEY: 'invalid_pix_key',
  BLOCKED_PAYOUT_METHOD: 'blocked_payout_method',
  UNSUPPORTED_PAYOUT_METHOD: 'unsupported_payout_method',
  LIMIT_PAYOUT_METHOD: 'limit_payout_method',
  BANK_ACCOUNT_UNUSABLE: 'bank_account_unusable',
} as const

/** The fields of a bank account that the server can find fault with. */
export const InvalidParam = {
  ROUTING_NUMBER: 'routing_number',
  ACCOUNT_NUMBER: 'account_number',
  FEDWIRE_ROUTING_NUMBER: 'fedwire_routing_number',
  SWIFT_CODE: 'swift_code',
} as const

// Our own codes, one for each wrong field, where the server's code covers them all.

export const InvalidDestinationBankAccountErrorCodes = {
  [InvalidParam.ROUTING_NUMBER]: 'invalid_destination_bank_account_routing_number',
  [InvalidParam.ACCOUNT_NUMBER]: 'invalid_destination_bank_account_account_number',
  [InvalidParam.SWIFT_CODE]: 'invalid_destination_bank_account_swift_code',
} as const

/**
 * Keyed by the field names in InvalidParam, so a field reported by the server leads straight to
 * our code: `routing_number` gives `invalid_payout_method_data_routing_number`. Each value is the
 * server's code, an underscore and the field name, which keeps these apart from the destination
 * bank account codes for the same fields. There is no entry for `fedwire_routing_number`, so a
 * lookup with just any InvalidParam value can come back undefined.
 */
export const InvalidPayoutMethodDataErrorCodes = {
  [InvalidParam.ROUTING_NUMBER]: 'invalid_payout_method_data_routing_number',
  [InvalidParam.ACCOUNT_NUMBER]: 'invalid_payout_method_data_account_number',
  [InvalidParam.SWIFT_CODE]: 'invalid_payout_method_data_swift_code',
} as const

/**
 * Covers a single field: `fedwire_routing_number` gives
 * `invalid_us_bank_account_fedwire_routing_number`. The other InvalidParam values have no entry
 * here, so code that looks one up needs a fallback, such as the server's general code. As in the
 * maps above, `as const` keeps the values as literal types, so they can be told apart in a union
 * of codes.
 */
export const InvalidUsBankAccountErrorCodes = {
  [InvalidParam.FEDWIRE_ROUTING_NUMBER]: 'invalid_us_bank_account_fedwire_routing_number',
} as const
