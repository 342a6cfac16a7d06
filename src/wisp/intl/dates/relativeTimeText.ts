/*
 * Builds relative text from the locale's own patterns: `selectUnit` gives a signed whole number
 * and a unit, the sign picks the past or future patterns, and the plural category picks one of
 * them.
 */
import type { CldrFormatter } from '../cldr/CldrFormatter'
import { decimalOf } from '../cldr/decimal'
import { pluralOperands } from '../cldr/pluralRules'
import type { RelativeTimeStyle } from '../types'
import { getNumericOption, selectUnit } from './selectUnit'

/** "in 3 days", "2 hours ago", "now". */
export function relativeTimeText(cldr: CldrFormatter, seconds: number, style: RelativeTimeStyle): string {
  const { value, unit } = selectUnit(seconds)
  const field = ['dates', 'fields', style === 'long' ? unit : `${unit}-${style}`]
  // Only 0 asks for a name such as "now"; if the locale has none, the numeric pattern is used.
  if (getNumericOption(value) === 'auto') {
    const name = cldr.text(...field, `relative-type-${Math.abs(value)}`)
    if (name !== undefined) return name
  }
  const patterns = cldr.texts(...field, `relativeTime-type-${value < 0 ? 'past' : 'future'}`)
  // The pattern already expresses the direction, so -90 seconds gives -1 minute and prints as "1
  // minute ago".
  const size = Math.abs(value)
  const count = cldr.plural('cardinal')(pluralOperands(decimalOf(size)))
  const pattern =
    patterns[`relativeTimePattern-count-${count}`] ?? patterns['relativeTimePattern-count-other'] ?? '{0}'
  const format = cldr.numberFormatter({
    style: 'decimal',
    minimumFractionDigits: 0,
    maximumFractionDigits: 0,
  })
  return pattern.replace('{0}', format(size))
}
