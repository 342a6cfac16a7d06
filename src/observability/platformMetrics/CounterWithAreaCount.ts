/*
 * Counts calls per key and breaks them down by area and item, so that a key's count equals the sum
 * of its items.
 */
import { AbstractTracker, emptyMap } from './AbstractTracker'

type AreaCount = { count: number; areaData: Record<string, Record<string, number>> }

export class CounterWithAreaCount extends AbstractTracker<AreaCount, [area: string, item: string]> {
  readonly track = (key: string, area: string, item: string): void => {
    const entry = (this.data[key] ??= { count: 0, areaData: emptyMap() })
    const items = (entry.areaData[area] ??= emptyMap())
    entry.count++
    items[item] = (items[item] ?? 0) + 1
  }
}
