import {
  AsYouType,
  type CountryCode,
  formatIncompletePhoneNumber as groupInternationally,
  getCountries,
  getCountryCallingCode,
  parseDigits,
  parsePhoneNumberWithError,
  type PhoneNumber,
} from 'libphonenumber-js'

export type { CountryCode } from 'libphonenumber-js'

export const WISP_TELEPHONE_COUNTRIES: readonly CountryCode[] = getCountries()

export type TelephoneValue = {
  /** Undefined while the number could belong to several regions that share its calling code. */
  country?: CountryCode
  countryCallingCode: string
  nationalNumber: string
  /** Set even while the number is incomplete. */
  e164PhoneNumber: string
  /** Never includes the calling code. */
  formattedNumber: string
}

/** These countries use the national format; all others use the international one, without the trunk prefix. */
const hasNationalGrouping = (country: CountryCode | undefined) => country === 'US' || country === 'CA'

const withoutCallingCode = (international: string) => international.replace(/^\+\d+/, '').trim()

export function parseTelephoneValue(text: string, country: CountryCode): TelephoneValue {
  const parsed = tryParse(text, country)
  const countryCallingCode = parsed?.countryCallingCode ?? getCountryCallingCode(country)
  const nationalNumber =
    parsed?.nationalNumber ?? parseDigits(stripCountryCallingCode(text, countryCallingCode))
  const e164PhoneNumber = parsed?.number ?? `+${countryCallingCode}${nationalNumber}`
  const complete = parsed?.isPossible() ? formatNumber(parsed) : ''
  return {
    country: parsed?.country,
    countryCallingCode,
    nationalNumber,
    e164PhoneNumber,
    formattedNumber: /\D/.test(complete)
      ? complete
      : formatIncompletePhoneNumber(e164PhoneNumber, parsed?.country ?? country),
  }
}

export function formatNumber(number: PhoneNumber): string {
  return hasNationalGrouping(number.country)
    ? number.formatNational()
    : withoutCallingCode(number.formatInternational())
}

/** Whether the text is a full number with its calling code. */
export function isPossibleE164PhoneNumber(text: string): boolean {
  return text.startsWith('+') && tryParse(text)?.isPossible() === true
}

/** Keeps the cursor after the same digit as before formatting. */
export function getCursorIndexAfterFormatting(raw: string, cursor: number, formatted: string): number {
  const before = countDigits(raw.slice(0, cursor))
  if (before === 0) return 0
  const dropped = countDigits(raw) - countDigits(formatted)
  return digitPositions(formatted)[before - dropped - 1] ?? 1
}

export type FormattingDeletion = { value: string; country: CountryCode; cursorIndex: number }

/** Deleting a parenthesis or space deletes the digit before it; otherwise the formatter would just restore it. */
export function getTelephoneValueAfterFormattingDeletion(
  previous: string,
  next: string,
  callingCode: string,
  country: CountryCode,
): FormattingDeletion | undefined {
  let removedAt = 0
  while (removedAt < next.length && previous[removedAt] === next[removedAt]) removedAt += 1
  const isOneGone = previous !== next && previous.slice(0, removedAt) + previous.slice(removedAt + 1) === next
  if (!isOneGone || isDigit(previous[removedAt])) return undefined

  const digitEnd = digitPositions(previous.slice(0, removedAt)).at(-1)
  if (digitEnd === undefined) return undefined
  const edited = previous.slice(0, digitEnd - 1) + previous.slice(digitEnd)
  const parsed = parseTelephoneValue(`+${callingCode} ${edited}`, country)
  return {
    value: parsed.nationalNumber && parsed.e164PhoneNumber,
    country: parsed.country ?? country,
    cursorIndex: getCursorIndexAfterFormatting(edited, digitEnd - 1, parsed.formattedNumber),
  }
}

function tryParse(text: string, country?: CountryCode): PhoneNumber | undefined {
  try {
    return parsePhoneNumberWithError(text, country)
  } catch {
    return undefined
  }
}

/** Keeps a national number that consists of only the calling code's digits. */
export function stripCountryCallingCode(text: string, callingCode: string): string {
  const rest = text.replace(new RegExp(`^\\+?\\D*${callingCode} ?`), '')
  return rest || text.startsWith('+') ? rest : text
}

function formatIncompletePhoneNumber(e164: string, country: CountryCode = 'US'): string {
  return hasNationalGrouping(country)
    ? new AsYouType(country).input(e164.replace(/^\+1/, '')).trim()
    : withoutCallingCode(groupInternationally(e164))
}

const isDigit = (character: string | undefined) => character !== undefined && /\p{Nd}/u.test(character)
const countDigits = (text: string) => digitPositions(text).length

/** The index after each digit. */
const digitPositions = (text: string) => Array.from(text.matchAll(/\p{Nd}/gu), ({ index }) => index + 1)
