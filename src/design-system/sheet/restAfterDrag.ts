/** How far a sheet must be dragged to leave its snap position. */
const decisiveDistance = 100
/** A flick adds the distance that the sheet would travel at that speed in this many seconds. */
const carry = 0.15

type Drag = { start: number; offset: number; speed: number }

/** Where a released sheet settles: one of `rests` (offsets from the highest position), or "hidden". */
export function restAfterDrag({ start, offset, speed }: Drag, rests: readonly number[]): number | 'hidden' {
  'worklet'
  const aim = offset + speed * carry
  if (aim < start) return Math.max(0, ...rests.filter((rest) => rest <= aim + decisiveDistance))
  const below = rests.filter((rest) => rest >= aim - decisiveDistance)
  return below.length > 0 ? Math.min(...below) : 'hidden'
}
