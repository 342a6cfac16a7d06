export type Notation = 'standard' | 'compact'

/** Compact once the size of the value, whatever its sign, passes the threshold. */
export function resolveFinalNotation(
  forceCompactAboveValue: number | undefined,
  value: number,
  notation: Notation | undefined,
): Notation | undefined {
  const isAbove = forceCompactAboveValue !== undefined && Math.abs(value) > forceCompactAboveValue
  return isAbove ? 'compact' : notation
}
