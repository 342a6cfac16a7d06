/*
 * Keeps the user-facing texts for refused recipients and payout methods as message descriptors,
 * keyed by error code. `own` defines the texts, and `messages` spreads it and adds further codes
 * that point at the same descriptors, so such a pair shares one id and one wording. The hooks in
 * translatedErrors.ts look a code up in `messages` and format what they find with the current
 * `intl`, which is why nothing is formatted here. A code without an entry keeps the server's own
 * text and gets reported, so a new code needs an entry here before it reads in the user's
 * language.
 */
import { message } from '@wisp/intl'

/**
 * The keys are what gets looked up, not the ids, and they are codes as `refineCode` leaves them:
 * `invalid_destination_bank_account` sent with the param `routing_number` is found under
 * `invalid_destination_bank_account_routing_number`. That text selects on `country`, so GB reads
 * "sort code" and other values read "routing number"; whoever formats it for a British account has
 * to pass the country. An entry changed here also changes every alias in `messages` that points to
 * it: the wallet address text, for instance, also serves `invalid_payout_method_data` when no
 * param has narrowed that code down.
 */
const own = {
  dob_age_restriction: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.dob_age_restriction',
    defaultMessage: 'Representative age should be at least 18 years of age.',
  }),
  dob_invalid: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.dob_invalid',
    defaultMessage: 'Invalid Date of Birth.',
  }),
  address_state_invalid: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.address_state_invalid',
    defaultMessage: 'Invalid state.',
  }),
  address_postal_code_invalid: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.address_postal_code_invalid',
    defaultMessage: 'Invalid postal code.',
  }),
  address_characters_invalid: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.address_characters_invalid',
    defaultMessage: 'Invalid address characters.',
  }),
  po_box_address_not_allowed: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.po_box_address_not_allowed',
    defaultMessage: 'Your address must be a valid physical address and cannot be a P.O. Box.',
  }),
  crypto_regulated_state_not_allowed: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.crypto_regulated_state_not_allowed',
    defaultMessage:
      'Crypto payouts are not yet available in your state. To continue, add a bank account or debit card and remove your crypto wallet.',
  }),
  invalid_destination_bank_account_routing_number: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.invalid_destination_bank_account_routing_number',
    defaultMessage:
      "Couldn't find a bank account associated with this {country, select, GB {sort code} other {routing number}}.",
  }),
  invalid_destination_bank_account_account_number: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.invalid_destination_bank_account_account_number',
    defaultMessage: "Couldn't find a bank account associated with this account number.",
  }),
  invalid_destination_bank_account_swift_code: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.invalid_destination_bank_account_swift_code',
    defaultMessage: "Couldn't find a bank account associated with this SWIFT code.",
  }),
  invalid_us_bank_account_fedwire_routing_number: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.invalid_us_bank_account_fedwire_routing_number',
    defaultMessage: 'The wire routing number you provided is invalid.',
  }),
  invalid_destination_crypto_wallet: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.invalid_destination_crypto_wallet',
    defaultMessage: 'Please provide a valid wallet address.',
  }),
  unsupported_destination_crypto_wallet: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.unsupported_destination_crypto_wallet',
    defaultMessage: 'Zorvak is unable to support this stablecoin wallet at this time.',
  }),
  blocked_destination_crypto_wallet: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.blocked_destination_crypto_wallet',
    defaultMessage: 'Can’t add this account due to previous suspicious activity.',
  }),
  limit_destination_crypto_wallet: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.limit_destination_crypto_wallet',
    defaultMessage: 'You have added too many stablecoin wallets. Please remove one and try again.',
  }),
  blocked_destination_bank_account: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.blocked_destination_bank_account',
    defaultMessage: 'Can’t add this account due to previous credit or debit failures.',
  }),
  bank_account_unusable: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.bank_account_unusable',
    defaultMessage: "Can't add this payout method due to previous suspicious activity.",
  }),
  unsupported_destination_bank: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.unsupported_destination_bank',
    defaultMessage:
      "Can't add this account because our payment services provider is unable to support this bank at this time.",
  }),
  limit_destination_bank_account: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.limit_destination_bank_account',
    defaultMessage:
      'You have added too many bank accounts from the same country. Please remove one and try again.',
  }),
  invalid_bankweave: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.invalid_bankweave',
    defaultMessage: 'Unable to link this bank account. Try again.',
  }),
  bankweave_not_found: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.bankweave_not_found',
    defaultMessage: 'Unable to link this bank account. Try again.',
  }),
  active_outbound_setup_intent_exists_for_payout_method: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.active_outbound_setup_intent_exists_for_payout_method',
    defaultMessage: 'This bank account is already being set up. Wait and try again.',
  }),
  invalid_pix_key: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.invalid_pix_key',
    defaultMessage:
      'Enter a valid Pix key: email (name@example.com), mobile (+5511999999999), random key, CPF (11 digits), or CNPJ (14 characters).',
  }),
  genericError: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.generic_error',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
  invalid_payout_method_bank_account: message({
    id: 'zorvak_internal_next_recipient_lib.v2_api_errors.invalid_payout_method_bank_account',
    defaultMessage: 'Unable to link this bank account. Try a different account.',
  }),
}

/** By error code. Some codes say the same. */
export const messages = {
  ...own,
  invalid_payout_method_data_routing_number: own.invalid_destination_bank_account_routing_number,
  invalid_payout_method_data_account_number: own.invalid_destination_bank_account_account_number,
  invalid_payout_method_data_swift_code: own.invalid_destination_bank_account_swift_code,
  invalid_payout_method_data: own.invalid_destination_crypto_wallet,
  blocked_payout_method: own.blocked_destination_bank_account,
  unsupported_payout_method: own.unsupported_destination_bank,
  limit_payout_method: own.limit_destination_bank_account,
  blocked_payout_method_bank_account: own.blocked_destination_bank_account,
  unsupported_payout_method_bank_account: own.unsupported_destination_bank,
  limit_payout_method_bank_account: own.limit_destination_bank_account,
}
