import { decimalOf, numberOf, roundDecimal } from '../cldr/decimal'
import type { RoundingMode } from '../types'

type Bounds = { minimumFractionDigits?: number; maximumFractionDigits?: number }

/**
 * Resolves the fraction digit bounds. If the minimum would exceed the maximum, the bound that the caller set wins (the
 * maximum, if both are set) and the other is adjusted to it.
 */
export function fitFractionDigits(asked: Bounds, usual: Required<Bounds>): Required<Bounds> {
  const minimum = asked.minimumFractionDigits ?? usual.minimumFractionDigits
  const maximum = asked.maximumFractionDigits ?? usual.maximumFractionDigits
  return asked.maximumFractionDigits === undefined
    ? { minimumFractionDigits: minimum, maximumFractionDigits: Math.max(minimum, maximum) }
    : { minimumFractionDigits: Math.min(minimum, maximum), maximumFractionDigits: maximum }
}

/** Rounds the decimal representation rather than the binary float, so that 1.005 becomes 1.01. */
export function fixRounding(value: number, digits: number | undefined, roundingMode?: RoundingMode): number {
  if (digits === undefined) return value
  return numberOf(roundDecimal(decimalOf(value), digits, roundingMode))
}

export function fixNegativeZero(value: number): number {
  return value === 0 ? 0 : value
}
