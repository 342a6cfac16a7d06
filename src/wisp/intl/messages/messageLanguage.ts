/*
 * Supplies formatParsedMessage with number formatting and plural selection from a locale's CLDR
 * data. Both functions accept NaN and infinities, which are written as UNKNOWN_VALUE and take the
 * `other` case, so a message with an unknown count can still be formatted.
 */
import { decimalOf } from '../cldr/decimal'
import { pluralOperands } from '../cldr/pluralRules'
import { cldrFormatterOf } from '../config/getCldrFormatter'
import type { LocaleData } from '../types'
import { UNKNOWN_VALUE } from '../unknownValues'
import type { MessageLanguage } from './formatParsedMessage'

/** Number formatting and plural selection for messages in the given locale. */
export function messageLanguage(localeData: LocaleData, onError: (error: unknown) => void): MessageLanguage {
  const cldr = cldrFormatterOf(localeData, onError)
  return cldr.keep('messages', () => ({
    // The minimum of 0 keeps 2.5 from being padded to 2.500.
    formatNumber: (value, maximumFractionDigits = 3) =>
      Number.isFinite(value)
        ? cldr.numberFormatter({ style: 'decimal', minimumFractionDigits: 0, maximumFractionDigits })(value)
        : UNKNOWN_VALUE,
    selectPlural: (value, type) =>
      Number.isFinite(value) ? cldr.plural(type)(pluralOperands(decimalOf(value))) : 'other',
  }))
}
