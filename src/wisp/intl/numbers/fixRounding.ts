import { decimalOf, numberOf, roundDecimal } from '../cldr/decimal'
import type { RoundingMode } from '../types'

/** Rounds the number as it is written, so that 1.005 becomes 1.01. */
export function fixRounding(value: number, digits: number | undefined, roundingMode?: RoundingMode): number {
  if (digits === undefined || !Number.isFinite(value)) return value
  return numberOf(roundDecimal(decimalOf(value), digits, roundingMode))
}

export function fixNegativeZero(value: number): number {
  return value === 0 ? 0 : value
}
