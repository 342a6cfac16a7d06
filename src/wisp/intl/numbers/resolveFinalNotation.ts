export type Notation = 'standard' | 'compact'

/** Returns "compact" if the absolute value exceeds the threshold, otherwise `notation`. */
export function resolveFinalNotation(
  forceCompactAboveValue: number | undefined,
  value: number,
  notation: Notation | undefined,
): Notation | undefined {
  const isAbove = forceCompactAboveValue !== undefined && Math.abs(value) > forceCompactAboveValue
  return isAbove ? 'compact' : notation
}
