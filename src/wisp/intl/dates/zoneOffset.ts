import { getTimeZoneData } from './getTimeZoneData'

/** How far the zone's clocks are ahead of UTC at an instant, in milliseconds. An unknown zone counts as UTC. */
export function zoneOffset(timeZone: string, instant: number): number {
  const zone = getTimeZoneData(timeZone)
  if (!zone) return 0
  let low = 0
  let high = zone.changes.length
  while (low < high) {
    const middle = (low + high) >> 1
    if (zone.changes[middle]! <= instant) low = middle + 1
    else high = middle
  }
  return zone.offsets[low]!
}
