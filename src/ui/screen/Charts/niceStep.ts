/** Rounds a tick distance up to 1, 2, 5 or 10 times its order of magnitude. */
export function niceStep(distance: number): number {
  const magnitude = 10 ** Math.floor(Math.log10(distance))
  const share = distance / magnitude
  return magnitude * ([1, 2, 5].find((nice) => share <= nice) ?? 10)
}
