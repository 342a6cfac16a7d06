/*
 * Keeps request headers in a map from the lower-case name to the name and value as given. Setting
 * `Accept` and then `accept` leaves one entry, with the second casing and value.
 */
import type { HeaderRecord } from './FetchFunction'

type Source = HeaderRecord | HeadersInit

/** Request headers. Names are case-insensitive and are sent in the casing they were last set with. */
export class Headers {
  private readonly entries = new Map<string, [name: string, value: string]>()

  constructor(source?: Source) {
    for (const [name, value] of pairsOf(source)) this.set(name, value)
  }

  set(name: string, value: string): void {
    this.entries.set(name.toLowerCase(), [name, value])
  }

  get(name: string): string | undefined {
    return this.entries.get(name.toLowerCase())?.[1]
  }

  has(name: string): boolean {
    return this.entries.has(name.toLowerCase())
  }

  getFetchHeaders(): HeaderRecord {
    return Object.fromEntries(this.entries.values())
  }
}

function pairsOf(source: Source = {}): [string, string][] {
  if (Array.isArray(source)) return source as [string, string][]
  // Arrays have `forEach` too, but would pass indexes as names, so they must be handled before
  // this. In a plain record, `forEach` could only be a header's string value.
  if (typeof (source as globalThis.Headers).forEach !== 'function')
    return Object.entries(source as HeaderRecord)
  const pairs: [string, string][] = []
  ;(source as globalThis.Headers).forEach((value, name) => pairs.push([name, value]))
  return pairs
}
