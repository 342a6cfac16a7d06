/*
 * Reads a refusal out of a GraphQL error and turns it into a `UserError` with a code, a text and a
 * form field. `getGraphQLUserError` picks the server's text by the code as sent, then `refineCode`
 * narrows that code by the invalid param and the payout method type, and `mapErrorCodeToFieldId`
 * finds the field from the narrowed code. The order matters, because the list of readable codes
 * holds sent codes while translations and fields go by refined ones.
 */
import { type ApolloError, getGraphQLErrorCode } from '@wisp/data'
import { lookUp } from '@/utils/lookUp'
import {
  InvalidDestinationBankAccountErrorCodes,
  InvalidPayoutMethodDataErrorCodes,
  InvalidUsBankAccountErrorCodes,
  V2ErrorCodes,
} from './errorCodes'

/** An error to show beside the form field `param`, or above the form. */
export type UserError = {
  type: 'invalid_request_error'
  /**
   * The refined code, which can differ from the one the server sent.
   */
  code: string
  message: string
  param: string | undefined
}

export type UserErrorOptions = {
  /** Of the recipient: `company`, `individual`. */
  businessType?: string | null
  /** What the form adds: `pix`, `crypto_wallet` or a bank account. */
  payoutMethodType?: string | null
}

/**
 * The shape is asserted by a cast and not checked at run time, so each part is optional and read
 * with care.
 */
type Details = {
  message?: string
  user_message?: string
  invalid_param?: string
  bank_account_data_error?: { invalid_param?: string }
  crypto_wallet_data_error?: { invalid_param?: string }
}

type Failure = Pick<ApolloError, 'graphQLErrors'> | null | undefined

/**
 * Only the first GraphQL error counts; further ones are ignored.
 */
const getDetails = (error: Failure) => error?.graphQLErrors[0]?.extensions?.error as Details | undefined

/**
 * The param at the top level wins over the nested ones, and the bank account's over the wallet's.
 */
export function getGraphQLErrorInvalidParam(error: Failure): string | undefined {
  const details = getDetails(error)
  return (
    details?.invalid_param ??
    details?.bank_account_data_error?.invalid_param ??
    details?.crypto_wallet_data_error?.invalid_param
  )
}

/** The codes whose `message` is meant for the user. The others have a `user_message`. */
const codesWithReadableMessage: readonly string[] = [
  V2ErrorCodes.INVALID_DESTINATION_BANK_ACCOUNT,
  V2ErrorCodes.UNSUPPORTED_DESTINATION_BANK,
  V2ErrorCodes.BLOCKED_DESTINATION_BANK_ACCOUNT,
  V2ErrorCodes.LIMIT_DESTINATION_BANK_ACCOUNT,
  V2ErrorCodes.INVALID_DESTINATION_CRYPTO_WALLET,
  V2ErrorCodes.UNSUPPORTED_DESTINATION_CRYPTO_WALLET,
  V2ErrorCodes.BLOCKED_DESTINATION_CRYPTO_WALLET,
  V2ErrorCodes.LIMIT_DESTINATION_CRYPTO_WALLET,
  V2ErrorCodes.INVALID_PAYOUT_METHOD_DATA,
  V2ErrorCodes.UNSUPPORTED_PAYOUT_METHOD,
  V2ErrorCodes.BLOCKED_PAYOUT_METHOD,
  V2ErrorCodes.LIMIT_PAYOUT_METHOD,
  V2ErrorCodes.BANK_ACCOUNT_UNUSABLE,
]

/** What the server says about a refused recipient or payout method. */
export function getGraphQLUserError(error: Failure, options: UserErrorOptions = {}): UserError | undefined {
  const sentCode = getGraphQLErrorCode(error)
  if (!sentCode) return undefined
  const details = getDetails(error)
  // Checked against the code as sent: a refined one such as
  // `invalid_destination_bank_account_routing_number` would miss the list and pick the wrong text.
  const message = codesWithReadableMessage.includes(sentCode) ? details?.message : details?.user_message
  // An empty text counts as none. The caller then gets no error at all, even for a code that has a
  // translation.
  if (!message) return undefined
  const code = refineCode(sentCode, getGraphQLErrorInvalidParam(error), options.payoutMethodType)
  return {
    type: 'invalid_request_error',
    code,
    message,
    param: mapErrorCodeToFieldId(code, options.businessType),
  }
}

/**
 * From the sent code, then the invalid param, to the narrower code: `invalid_payout_method_data`
 * with `swift_code` gives `invalid_payout_method_data_swift_code`.
 */
const codesByParam: Record<string, Record<string, string>> = {
  [V2ErrorCodes.INVALID_DESTINATION_BANK_ACCOUNT]: InvalidDestinationBankAccountErrorCodes,
  [V2ErrorCodes.INVALID_PAYOUT_METHOD_DATA]: InvalidPayoutMethodDataErrorCodes,
  [V2ErrorCodes.INVALID_US_BANK_ACCOUNT]: InvalidUsBankAccountErrorCodes,
}

/**
 * The payout method codes are shared by banks and wallets, and their plain texts and fields are
 * those of a bank. For a wallet they are swapped for its own, so `limit_payout_method` becomes
 * `limit_destination_crypto_wallet`.
 */
const codesOfCryptoWallets: Record<string, string> = {
  [V2ErrorCodes.BLOCKED_PAYOUT_METHOD]: V2ErrorCodes.BLOCKED_DESTINATION_CRYPTO_WALLET,
  [V2ErrorCodes.UNSUPPORTED_PAYOUT_METHOD]: V2ErrorCodes.UNSUPPORTED_DESTINATION_CRYPTO_WALLET,
  [V2ErrorCodes.LIMIT_PAYOUT_METHOD]: V2ErrorCodes.LIMIT_DESTINATION_CRYPTO_WALLET,
}

function refineCode(
  code: string,
  invalidParam: string | undefined,
  payoutMethodType: string | null | undefined,
): string {
  // Has to come before the general lookup: left as it is, the code would map to the wallet's
  // `address` field and text.
  if (payoutMethodType === 'pix' && code === V2ErrorCodes.INVALID_PAYOUT_METHOD_DATA) {
    return V2ErrorCodes.INVALID_PIX_KEY
  }
  const ofWallet = payoutMethodType === 'crypto_wallet' ? lookUp(codesOfCryptoWallets, code) : undefined
  // The wallet's code comes first, then the one for the param, then the code as sent. An unknown
  // param or code thus passes through unchanged.
  return ofWallet ?? lookUp(lookUp(codesByParam, code) ?? {}, invalidParam) ?? code
}

const DATE_OF_BIRTH_FIELD_ID = 'dob'
const PERSON_ADDRESS_FIELD_ID = 'address'
const COMPANY_ADDRESS_FIELD_ID = 'company[address]'
const ROUTING_NUMBER_ID = 'routing_number'
const ACCOUNT_NUMBER_ID = 'account_number'
const FEDWIRE_ROUTING_NUMBER_FIELD_ID = 'fedwire_routing_number'
/**
 * The same string as the person's address field, so the id alone does not tell a wallet address
 * from a postal one.
 */
const CRYPTO_ADDRESS_FIELD_ID = 'address'
const PIX_KEY_FIELD_ID = 'pixKey'

/** The form field that the error is about, if it is about a single one. */
export function mapErrorCodeToFieldId(
  code: string | null | undefined,
  businessType?: string | null,
): string | undefined {
  switch (code) {
    case V2ErrorCodes.DOB_AGE_RESTRICTION:
    case V2ErrorCodes.DOB_INVALID:
      return DATE_OF_BIRTH_FIELD_ID
    case V2ErrorCodes.ADDRESS_POSTAL_CODE_INVALID:
    case V2ErrorCodes.ADDRESS_STATE_INVALID:
    case V2ErrorCodes.ADDRESS_CHARACTERS_INVALID:
    case V2ErrorCodes.PO_BOX_ADDRESS_NOT_ALLOWED:
      // Anything but `company`, a missing type included, gets the person's field.
      return businessType === 'company' ? COMPANY_ADDRESS_FIELD_ID : PERSON_ADDRESS_FIELD_ID
    case V2ErrorCodes.UNSUPPORTED_DESTINATION_BANK:
    case V2ErrorCodes.UNSUPPORTED_PAYOUT_METHOD:
    case InvalidDestinationBankAccountErrorCodes.routing_number:
    case InvalidPayoutMethodDataErrorCodes.routing_number:
    // The same field takes a SWIFT code.
    case InvalidDestinationBankAccountErrorCodes.swift_code:
    case InvalidPayoutMethodDataErrorCodes.swift_code:
      return ROUTING_NUMBER_ID
    case V2ErrorCodes.BLOCKED_DESTINATION_BANK_ACCOUNT:
    case V2ErrorCodes.BLOCKED_PAYOUT_METHOD:
    case V2ErrorCodes.BANK_ACCOUNT_UNUSABLE:
    case InvalidDestinationBankAccountErrorCodes.account_number:
    case InvalidPayoutMethodDataErrorCodes.account_number:
      return ACCOUNT_NUMBER_ID
    case InvalidUsBankAccountErrorCodes.fedwire_routing_number:
      return FEDWIRE_ROUTING_NUMBER_FIELD_ID
    case V2ErrorCodes.INVALID_DESTINATION_CRYPTO_WALLET:
    // Pix errors have left this code in `refineCode` and known params have narrowed it, so what
    // remains goes to the wallet address.
    case V2ErrorCodes.INVALID_PAYOUT_METHOD_DATA:
      return CRYPTO_ADDRESS_FIELD_ID
    case V2ErrorCodes.INVALID_PIX_KEY:
      return PIX_KEY_FIELD_ID
    // Also covers the limits and blocked wallets, which then show above the form.
    default:
      return undefined
  }
}
