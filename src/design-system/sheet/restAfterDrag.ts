/** So far a sheet has to be drawn out of its place to leave it. */
const decisiveDistance = 100
/** A flick counts for as far as it would carry the sheet in this many seconds. */
const carry = 0.15

type Drag = { start: number; offset: number; speed: number }

/** Where a released sheet comes to rest: at one of its places, which are offsets from the highest, or "hidden". */
export function restAfterDrag({ start, offset, speed }: Drag, rests: readonly number[]): number | 'hidden' {
  'worklet'
  const aim = offset + speed * carry
  if (aim < start) return Math.max(0, ...rests.filter((rest) => rest <= aim + decisiveDistance))
  const below = rests.filter((rest) => rest >= aim - decisiveDistance)
  return below.length > 0 ? Math.min(...below) : 'hidden'
}
