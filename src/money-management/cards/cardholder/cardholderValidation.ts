/*
 * Checks what a user typed about a cardholder and returns either true or a translated error. The
 * exported factories take `intl`, some of them options too, and return a check for one form field.
 * `validateCardholder` runs these checks over the whole form and collects the failures in one
 * record. The phone check also reads the billing address from the form values, so it needs them
 * passed along to apply the country rule. Address rules live in one helper, shared by the field
 * check and the whole-form check.
 */
import { type IntlObject, message } from '@wisp/intl'
import { isValidPhoneNumber } from 'libphonenumber-js'
import { isEmail } from '../../validation/validators'
import {
  type AddressFormValues,
  blankAddress,
  type CardholderFormValues,
} from '../createCard/cardFormRecords'

/**
 * The messages for both name limits spell out 200 and 24 as text, so a new limit here needs a new
 * message too. The address message takes its limit as a parameter.
 */
export const LEGAL_NAME_MAX_LENGTH = 200
/** Of the name on the card. */
export const NAME_MAX_LENGTH = 24
export const ADDRESS_LINE1_MAX_LENGTH = 50

const countriesWithPhone = 'AT BE CY DE EE ES FI FR GB GR IE IT LV LT LU MT NL PT SK SI'.split(' ')

export const isPhoneRequiredForCountry = (country: string): boolean => countriesWithPhone.includes(country)

export type CardholderValidationOptions = {
  /** Names may also have digits. */
  allowRestrictedNames?: boolean
  /**
   * Applies to an empty number whatever the country, unless `canUseSCPExemption` is set, which
   * wins.
   */
  requirePhone?: boolean
  /** No country requires a phone number then. */
  canUseSCPExemption?: boolean
}

export const cardholderValidationMessages = {
  required: message({ id: 'money_management_common.createCardholder.required', defaultMessage: 'Required' }),
  nameMinLength: message({
    id: 'money_management_common.createCardholder.nameMinLength',
    defaultMessage: 'Name must contain at least one letter',
  }),
  nameMaxLength: message({
    id: 'money_management_common.createCardholder.nameMaxLength',
    defaultMessage: 'Name must be at most 24 characters long',
  }),
  legalNameMaxLength: message({
    id: 'money_management_common.createCardholder.legalNameMaxLength',
    defaultMessage: 'Name must be at most 200 characters long',
  }),
  nameInvalidCharacters: message({
    id: 'money_management_common.createCardholder.nameInvalidCharacters',
    defaultMessage: 'Name must not contain special characters or numbers',
  }),
  emailInvalid: message({
    id: 'money_management_common.createCardholder.emailInvalid',
    defaultMessage: 'Provide a valid email address',
  }),
  phoneRequired: message({
    id: 'money_management_common.createCardholder.phoneRequired',
    defaultMessage: 'Phone number is required for cardholders in this country',
  }),
  phoneInvalid: message({
    id: 'money_management_common.createCardholder.phoneInvalid',
    defaultMessage: 'Provide a valid phone number',
  }),
  dateOfBirthInvalid: message({
    id: 'money_management_common.createCardholder.dateOfBirthInvalid',
    defaultMessage: 'Provide a valid date of birth',
  }),
  addressRequired: message({
    id: 'money_management_common.createCardholder.addressRequired',
    defaultMessage: 'Valid address required',
  }),
  addressMaxLength: message({
    id: 'money_management_common.createCardholder.addressMaxLength',
    defaultMessage: 'Street address must be {maxLength} characters or less',
  }),
  cityRequired: message({
    id: 'money_management_common.createCardholder.cityRequired',
    defaultMessage: 'Valid city required',
  }),
  stateRequired: message({
    id: 'money_management_common.createCardholder.stateRequired',
    defaultMessage: 'Valid state required',
  }),
  postalCodeRequired: message({
    id: 'money_management_common.createCardholder.postalCodeRequired',
    defaultMessage: 'Valid postal code required',
  }),
  termsRequired: message({
    id: 'money_management_common.createCardholder.termsRequired',
    defaultMessage: 'You must accept the terms to continue.',
  }),
}

const messages = cardholderValidationMessages

/** True for a valid value; otherwise what is wrong, in the user's language. */
type Validate<Value> = (value: Value, formValues?: Partial<CardholderFormValues>) => true | string

/**
 * The hyphen stands last so that it is a literal and not a range. Accented letters reach up to
 * U+00FF, so é matches and ł does not.
 */
const nameCharacters = /^[A-Za-z\u00C0-\u00FF\s/&:()'.-]+$/
const nameCharactersAndDigits = /^[A-Za-z\u00C0-\u00FF\s/&:()'.0-9-]+$/

function validateText(
  intl: IntlObject,
  { allowRestrictedNames }: CardholderValidationOptions,
  maxLength: number,
  tooLong: typeof messages.nameMaxLength,
): Validate<string> {
  const allowed = allowRestrictedNames ? nameCharactersAndDigits : nameCharacters
  return (value) => {
    // Only the length ignores outer spaces. The pattern sees the value as typed, which works
    // because it admits whitespace, so a 24-letter name with a trailing space still passes a limit
    // of 24.
    const { length } = value.trim()
    if (length === 0) return intl.formatMessage(messages.required)
    if (length > maxLength) return intl.formatMessage(tooLong)
    return allowed.test(value) || intl.formatMessage(messages.nameInvalidCharacters)
  }
}

export const validateCardholderFirstName = (intl: IntlObject, options: CardholderValidationOptions = {}) =>
  validateText(intl, options, LEGAL_NAME_MAX_LENGTH, messages.legalNameMaxLength)

export const validateCardholderLastName = validateCardholderFirstName

export const validateCardholderName = (intl: IntlObject, options: CardholderValidationOptions = {}) =>
  validateText(intl, options, NAME_MAX_LENGTH, messages.nameMaxLength)

const passesAsEmail = isEmail()

export const validateCardholderEmail =
  (intl: IntlObject): Validate<string> =>
  (value) => {
    if (!value.trim()) return intl.formatMessage(messages.required)
    return passesAsEmail(value) || intl.formatMessage(messages.emailInvalid)
  }

/** The number needs its country code. Whether it may be empty depends on the billing address. */
export const validateCardholderPhone =
  (intl: IntlObject, options: CardholderValidationOptions = {}): Validate<string> =>
  (value, formValues) => {
    // The order matters: a number that was typed must be valid even under the exemption, and the
    // exemption then outranks `requirePhone`.
    if (value.trim()) return isValidPhoneNumber(value) || intl.formatMessage(messages.phoneInvalid)
    if (options.canUseSCPExemption) return true
    if (options.requirePhone) return intl.formatMessage(messages.required)
    // Without form values or an address the country is empty and no phone is demanded. An empty
    // number passes with US but fails with FR.
    const country = formValues?.billingAddress?.countryCode ?? ''
    return !isPhoneRequiredForCountry(country) || intl.formatMessage(messages.phoneRequired)
  }

export const validateCardholderDateOfBirth =
  (intl: IntlObject): Validate<string> =>
  (value) => {
    if (!value) return intl.formatMessage(messages.required)
    return isPastDate(value) || intl.formatMessage(messages.dateOfBirthInvalid)
  }

/** Today counts too. */
function isPastDate(text: string): boolean {
  // Missing parts become NaN, which equals nothing, so text such as 1990-05 fails the `exists`
  // check instead of throwing.
  const [year = NaN, month = NaN, day = NaN] = text.split('-').map(Number)
  // Months count from 0 in `Date`. For 1990-02-30 it rolls over to 2 March, whose month index 2 is
  // not the expected 1, so the date is refused.
  const date = new Date(year, month - 1, day)
  // A day past the end of its month would otherwise count as one of the next.
  const exists = date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day
  // The date is local midnight, so today's is already at or before now.
  return exists && year >= 1900 && date.getTime() <= Date.now()
}

/** The errors of an address by field, in the order of the form. */
function getAddressErrors(
  intl: IntlObject,
  { address, locality, subregion, postalCode, countryCode }: AddressFormValues,
): [field: keyof AddressFormValues, error: string][] {
  const isUS = countryCode === 'US'
  const needsCity = isUS || countryCode === 'GB'
  // An empty address is never also too long, so a field has at most one error. With every field
  // but the country blank, US gives four errors, GB three and FR one.
  const checks = [
    ['address', !address, messages.addressRequired],
    ['address', address.length > ADDRESS_LINE1_MAX_LENGTH, messages.addressMaxLength],
    ['locality', needsCity && !locality, messages.cityRequired],
    ['subregion', isUS && !subregion, messages.stateRequired],
    ['postalCode', needsCity && !postalCode, messages.postalCodeRequired],
  ] as const
  return checks.flatMap(([field, isWrong, error]) =>
    isWrong ? [[field, intl.formatMessage(error, { maxLength: ADDRESS_LINE1_MAX_LENGTH })]] : [],
  )
}

/**
 * Returns one message for the whole address, the first in form order: a missing street hides a
 * missing city.
 */
export const validateBillingAddress =
  (intl: IntlObject): Validate<AddressFormValues> =>
  (value) =>
    getAddressErrors(intl, value)[0]?.[1] ?? true

/** Not part of `validateCardholder`: only forms that ask for the terms run it. */
export const validateAcceptedTerms =
  (intl: IntlObject): Validate<boolean> =>
  (value) =>
    value || intl.formatMessage(messages.termsRequired)

/** Every error of the form, by field. */
export function validateCardholder(
  intl: IntlObject,
  values: Partial<CardholderFormValues>,
  options: CardholderValidationOptions = {},
) {
  // Fields that are not filled in yet are checked as empty strings, so a missing name is reported
  // as required, like a blank one. The phone check also gets `values`, since its country rule
  // needs the billing address.
  const results = {
    cardholderFirstName: validateCardholderFirstName(intl, options)(values.cardholderFirstName ?? ''),
    cardholderLastName: validateCardholderLastName(intl, options)(values.cardholderLastName ?? ''),
    cardholderName: validateCardholderName(intl, options)(values.cardholderName ?? ''),
    cardholderEmail: validateCardholderEmail(intl)(values.cardholderEmail ?? ''),
    cardholderPhone: validateCardholderPhone(intl, options)(values.cardholderPhone ?? '', values),
    cardholderDateOfBirth: validateCardholderDateOfBirth(intl)(values.cardholderDateOfBirth ?? ''),
  }
  const addressErrors = getAddressErrors(intl, values.billingAddress ?? blankAddress)
  // An address error is keyed by its path, such as `billingAddress.locality`; the other keys are
  // the plain field names. Fields that passed are left out, so an empty record means a valid form.
  const errors: Record<string, string> = Object.fromEntries([
    ...Object.entries(results).filter((entry): entry is [string, string] => entry[1] !== true),
    ...addressErrors.map(([field, error]) => [`billingAddress.${field}`, error] as const),
  ])
  return { isValid: Object.keys(errors).length === 0, errors }
}
