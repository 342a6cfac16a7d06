import {
  type CountryCode,
  getCursorIndexAfterFormatting,
  getTelephoneValueAfterFormattingDeletion,
  isPossibleE164PhoneNumber,
  parseTelephoneValue,
} from './telephoneFormatting'

export type TelephoneEntry = {
  /** Empty, or "+", the calling code and the digits so far. */
  value: string
  country: CountryCode
  /** What the native field may hold: the raw text of the last edit until it has taken the formatted one. */
  texts: readonly string[]
}

export type TelephoneEdit = {
  /** Undefined when the edit changes nothing: the field reverts to its previous text. */
  value?: string
  /** Set when the number belongs to a different country. */
  country?: CountryCode
  cursorIndex: number
}

/** Computes the new value and cursor position after the user edits the text, with the cursor now at `cursor`. */
export function editTelephoneText(
  text: string,
  cursor: number,
  { value, country, texts }: TelephoneEntry,
  countries: readonly CountryCode[],
): TelephoneEdit {
  if (text === '') return { value: '', cursorIndex: 0 }

  const { countryCallingCode, formattedNumber } = parseTelephoneValue(value, country)
  const parsed = parseTelephoneValue(
    isWholeNumberOf(countries, text, country) ? text : `+${countryCallingCode} ${text}`,
    country,
  )
  if (parsed.e164PhoneNumber === value) {
    const [deletion] = texts.flatMap(
      (before) => getTelephoneValueAfterFormattingDeletion(before, text, countryCallingCode, country) ?? [],
    )
    return deletion ? { value: deletion.value, cursorIndex: deletion.cursorIndex } : { cursorIndex: cursor }
  }

  // The formatter gives up on a number that is too long for its country.
  const isTooLong = isGrouped(formattedNumber) && !isGrouped(parsed.formattedNumber)
  if (value.length < parsed.e164PhoneNumber.length && isTooLong) return { cursorIndex: cursor }

  return {
    value: parsed.nationalNumber && parsed.e164PhoneNumber,
    country: parsed.country === country ? undefined : parsed.country,
    cursorIndex: getCursorIndexAfterFormatting(text, cursor, parsed.formattedNumber),
  }
}

/** False for a full number from a country that is not offered: it is then read as digits of the current country. */
function isWholeNumberOf(countries: readonly CountryCode[], text: string, country: CountryCode): boolean {
  if (!isPossibleE164PhoneNumber(text)) return false
  const { country: owner } = parseTelephoneValue(text, country)
  return owner === undefined || countries.includes(owner)
}

const isGrouped = (formatted: string) => /\D/.test(formatted)
