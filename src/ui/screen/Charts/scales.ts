export type Scale = (value: number) => number

export const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max)

/** A linear scale. If the domain has no span, as for a single point, every value maps to the middle. */
export function createScale([from, to]: [number, number], [start, end]: [number, number]): Scale {
  const span = to - from
  if (span === 0 || !Number.isFinite(span)) return () => (start + end) / 2
  return (value) => start + ((value - from) / span) * (end - start)
}

/** A domain that always has a span, so that a single value maps to its start, as the 2026 charts want it. */
export const spanFrom = (min: number, max: number): [number, number] => [min, max > min ? max : min + 1]

/** Rounds a tick distance up to 1, 2, 5 or 10 times its order of magnitude. */
export function niceStep(distance: number): number {
  const magnitude = 10 ** Math.floor(Math.log10(distance))
  const share = distance / magnitude
  return magnitude * ([1, 2, 5].find((nice) => share <= nice) ?? 10)
}
