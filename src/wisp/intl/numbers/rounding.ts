import { decimalOf, numberOf, roundDecimal } from '../cldr/decimal'
import type { RoundingMode } from '../types'

type Bounds = { minimumFractionDigits?: number; maximumFractionDigits?: number }

/**
 * The fraction digits to write. When the least ends up above the most, the bound that the caller asked for stays and
 * the other one moves to it.
 */
export function fitFractionDigits(asked: Bounds, usual: Required<Bounds>): Required<Bounds> {
  const minimum = asked.minimumFractionDigits ?? usual.minimumFractionDigits
  const maximum = asked.maximumFractionDigits ?? usual.maximumFractionDigits
  return asked.maximumFractionDigits === undefined
    ? { minimumFractionDigits: minimum, maximumFractionDigits: Math.max(minimum, maximum) }
    : { minimumFractionDigits: Math.min(minimum, maximum), maximumFractionDigits: maximum }
}

/** Rounds the number as it is written, so that 1.005 becomes 1.01. */
export function fixRounding(value: number, digits: number | undefined, roundingMode?: RoundingMode): number {
  if (digits === undefined) return value
  return numberOf(roundDecimal(decimalOf(value), digits, roundingMode))
}

export function fixNegativeZero(value: number): number {
  return value === 0 ? 0 : value
}
