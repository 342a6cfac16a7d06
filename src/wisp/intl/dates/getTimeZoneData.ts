import timeZones from '../data/timeZones.json'

/** The instants at which the zone's clocks change, and their offsets from UTC before, between and after these. */
export type TimeZoneData = { changes: readonly number[]; offsets: readonly number[] }

const MINUTE = 60_000

const unpacked = new Map<string, TimeZoneData>()
let lines: Map<string, string> | undefined

/** Covers all current and legacy IANA zone names, with offset changes from 1970 to 2037. */
export function getTimeZoneData(zone: string): TimeZoneData | undefined {
  let data = unpacked.get(zone)
  if (!data) {
    lines ??= linesByName()
    const line = lines.get(zone)
    if (line === undefined) return undefined
    data = unpack(line)
    unpacked.set(zone, data)
  }
  return data
}

function linesByName() {
  return new Map(
    timeZones.zones.flatMap((entry) => {
      const [names = '', line = ''] = entry.split('|')
      return names.split(' ').map((name) => [name, line] as const)
    }),
  )
}

function unpack(line: string): TimeZoneData {
  const numbers = line.split(' ').map((number) => parseInt(number, 36) * MINUTE)
  const changes: number[] = []
  const offsets = numbers.filter((_, index) => index % 2 === 0)
  let last = 0
  for (let index = 1; index < numbers.length; index += 2) changes.push((last += numbers[index]!))
  return { changes, offsets }
}
