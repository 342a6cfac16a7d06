import { type IntlObject, isFiniteNumber } from '@wisp/intl'

export type ChangeIntl = Pick<IntlObject, 'formatPercent'>
export type ChangeTone = 'positive' | 'negative' | 'neutral'

/** The maximum length of a percent change shown beside a figure in a compact row. */
const COMPACT_LENGTH = 6

/** The relative change, as a ratio. Null if a value is unknown, or if the change is from 0 to another value. */
export function getChange(value: number | null, before: number | null): number | null {
  if (!isFiniteNumber(value) || !isFiniteNumber(before)) return null
  if (before === 0) return value === 0 ? 0 : null
  // Divides by the absolute value, so that a smaller loss counts as an increase.
  return (value - before) / Math.abs(before)
}

export function formatChange(intl: ChangeIntl, change: number, mostDigits: 0 | 1 = 1): string {
  const rounded = Math.round(change * 100 * 10 ** mostDigits) / 10 ** mostDigits
  if (rounded === 0) return formatWithDigits(intl, 0, 0)
  const text = formatWithDigits(intl, change, Number.isInteger(rounded) ? 0 : 1)
  return change > 0 && !text.startsWith('+') ? `+${text}` : text
}

const formatWithDigits = (intl: ChangeIntl, ratio: number, digits: number) =>
  intl.formatPercent(ratio, { minimumFractionDigits: digits, maximumFractionDigits: digits })

/** The change without its decimals where these would make it long. */
export function formatCompactPercent(intl: ChangeIntl, ratio: number): string {
  const text = formatChange(intl, ratio)
  return text.length <= COMPACT_LENGTH ? text : formatChange(intl, ratio, 0)
}

export function getChangeTone(change: number | null, isInverted: boolean): ChangeTone {
  if (!change) return 'neutral'
  return change > 0 !== isInverted ? 'positive' : 'negative'
}
