/*
 * Checks a card form field by field and words what is wrong in the user's language. Each validator
 * takes the `intl` object first and then the value with the whole form, so a form library can run
 * one alone while `_validateCard` runs them together over a form completed with blanks. The whole
 * form is passed because some fields matter only for a shipped card, and others only as a pair.
 */
import { type IntlObject, message } from '@wisp/intl'
import { isPossiblePhoneNumber } from 'libphonenumber-js'
import { blankCardForm, type CardFormValues } from './cardFormRecords'

/** In characters of the text as stored. */
export const NICKNAME_MAX_LENGTH = 35

/**
 * These are descriptors, not texts: the language is chosen when a validator formats one with its
 * `intl`. `nicknameMaxLength` also needs a `maxLength` value when it is formatted.
 */
export const cardValidationMessages = {
  required: message({ id: 'money_management_common.createCard.required', defaultMessage: 'Required' }),
  cardholderRequired: message({
    id: 'money_management_common.createCard.cardholderRequired',
    defaultMessage: 'Create or select an existing cardholder.',
  }),
  nicknameMaxLength: message({
    id: 'money_management_common.createCard.nicknameMaxLength',
    defaultMessage: 'Nickname must be {maxLength} characters or less',
  }),
  shippingRecipientRequired: message({
    id: 'money_management_common.createCard.shippingRecipientRequired',
    defaultMessage: 'Recipient name is required.',
  }),
  shippingAddressRequired: message({
    id: 'money_management_common.createCard.shippingAddressRequired',
    defaultMessage: 'Valid address required',
  }),
  shippingServiceRequired: message({
    id: 'money_management_common.createCard.shippingServiceRequired',
    defaultMessage: 'You must select a shipping service.',
  }),
  phoneNumberRequired: message({
    id: 'money_management_common.createCard.phoneNumberRequired',
    defaultMessage: 'Phone number is required.',
  }),
  phoneNumberInvalid: message({
    id: 'money_management_common.createCard.phoneNumberInvalid',
    defaultMessage: 'Enter a valid phone number.',
  }),
  termsRequired: message({
    id: 'money_management_common.createCard.termsRequired',
    defaultMessage: 'You must accept the terms to continue.',
  }),
  spendingLimitIncomplete: message({
    id: 'money_management_common.createCard.spendingLimitIncomplete',
    defaultMessage: 'Enter both an amount and frequency, or clear both fields.',
  }),
  categoryRestrictionIncomplete: message({
    id: 'money_management_common.createCard.categoryRestrictionIncomplete',
    defaultMessage: 'Choose both a rule and category, or clear both fields.',
  }),
}

const messages = cardValidationMessages

/** True for a valid value; otherwise what is wrong, in the user's language. */
export type CardFieldValidator<Value> = (
  intl: IntlObject,
) => (value: Value, formValues: CardFormValues) => true | string

/**
 * The comparison gives a real `true`, which matters: `_validateCard` takes anything else for an
 * error, so returning the id itself would report a filled field.
 */
export const validateCardholderId: CardFieldValidator<string> = (intl) => (value) =>
  value !== '' || intl.formatMessage(messages.cardholderRequired)

/**
 * `length` counts UTF-16 units, so many emoji take two of the 35. An empty nickname passes, as the
 * field is optional.
 */
export const validateNickname: CardFieldValidator<string> = (intl) => (value) =>
  value.length <= NICKNAME_MAX_LENGTH ||
  intl.formatMessage(messages.nicknameMaxLength, { maxLength: NICKNAME_MAX_LENGTH })

export const validateFinancialAccountId: CardFieldValidator<string> = (intl) => (value) =>
  value !== '' || intl.formatMessage(messages.required)

/**
 * A card that is not shipped passes whatever its address holds. For a shipped one the street alone
 * is looked at, so an empty city or postal code brings no error here.
 */
export const validateShippingAddress: CardFieldValidator<CardFormValues['shippingAddress']> =
  (intl) =>
  ({ address }, { shipCard }) =>
    !shipCard || address !== '' || intl.formatMessage(messages.shippingAddressRequired)

/** The number needs its country code. */
export const validateShipmentPhoneNumber: CardFieldValidator<string> =
  (intl) =>
  (value, { shipCard }) =>
    !shipCard ||
    isPossiblePhoneNumber(value) ||
    intl.formatMessage(value ? messages.phoneNumberInvalid : messages.phoneNumberRequired)

/** Not part of `_validateCard`: only forms that ask for the terms run it. */
export const validateAcceptedTerms: CardFieldValidator<boolean> = (intl) => (value) =>
  value || intl.formatMessage(messages.termsRequired)

/** Reads both fields of the limit, whichever it is given. */
export const validateSpendingLimit: CardFieldValidator<unknown> =
  (intl) =>
  (_value, { spendingLimitAmount: amount, spendingLimitInterval: interval }) =>
    (amount === null && !interval) ||
    (amount !== null && amount > 0 && Boolean(interval)) ||
    intl.formatMessage(messages.spendingLimitIncomplete)

/** Reads both fields of the rule, whichever it is given. */
export const validateCategoryRestriction: CardFieldValidator<unknown> =
  (intl) =>
  (_value, { categoryRestrictionRule: rule, categoryRestriction: category }) =>
    Boolean(rule) === Boolean(category) || intl.formatMessage(messages.categoryRestrictionIncomplete)

/** The errors by field. An address's belongs to its first line, and a pair's to the first of the two fields. */
export function _validateCard(intl: IntlObject, given: Partial<CardFormValues>) {
  // A field left out counts as blank, so `{}` gives errors for `cardholderId` and
  // `financialAccountId` alone. Leave a key out rather than pass it as undefined, which would
  // replace the blank and break `value.length` for the nickname.
  const values = { ...blankCardForm, ...given }
  // The keys are the field paths under which a form shows its errors. Validators get the merged
  // `values`, not `given`, so that `shipCard` and both halves of a pair are defined. A pair is
  // checked once: an amount of 500 without an interval gives one error, under
  // `spendingLimitAmount`.
  const results = {
    cardholderId: validateCardholderId(intl)(values.cardholderId, values),
    nickname: validateNickname(intl)(values.nickname, values),
    financialAccountId: validateFinancialAccountId(intl)(values.financialAccountId, values),
    'shippingAddress.address': validateShippingAddress(intl)(values.shippingAddress, values),
    shipmentPhoneNumber: validateShipmentPhoneNumber(intl)(values.shipmentPhoneNumber, values),
    spendingLimitAmount: validateSpendingLimit(intl)(values.spendingLimitAmount, values),
    categoryRestrictionRule: validateCategoryRestriction(intl)(values.categoryRestrictionRule, values),
  }
  // Passed checks are dropped, leaving a text for each failed field. The type predicate tells
  // TypeScript that the remaining values are strings.
  const errors = Object.fromEntries(
    Object.entries(results).filter((entry): entry is [string, string] => entry[1] !== true),
  )
  return { isValid: Object.keys(errors).length === 0, errors }
}
