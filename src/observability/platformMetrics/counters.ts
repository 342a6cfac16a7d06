/*
 * Three in-memory counters that differ in what a call adds: one, one with a breakdown by area and
 * item, or a given weight.
 */
import { AbstractTracker, emptyMap } from './AbstractTracker'

export class Counter extends AbstractTracker<number, []> {
  readonly track = (key: string): void => {
    this.data[key] = (this.data[key] ?? 0) + 1
  }
}

type AreaCount = { count: number; areaData: Record<string, Record<string, number>> }

export class CounterWithAreaCount extends AbstractTracker<AreaCount, [area: string, item: string]> {
  readonly track = (key: string, area: string, item: string): void => {
    // Looks the entry up on each call: `drop` swaps the map, so a cached entry would count into
    // dropped data.
    const entry = (this.data[key] ??= { count: 0, areaData: emptyMap() })
    const items = (entry.areaData[area] ??= emptyMap())
    entry.count++
    items[item] = (items[item] ?? 0) + 1
  }
}

export class WeightCounter extends AbstractTracker<number, [weight: number]> {
  readonly track = (key: string, weight: number): void => {
    this.data[key] = (this.data[key] ?? 0) + weight
  }
}
