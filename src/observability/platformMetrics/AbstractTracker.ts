/** Accumulates counts in memory until they are reported and dropped. */
export abstract class AbstractTracker<Value, Arguments extends unknown[]> {
  readonly name: string
  protected data: Record<string, Value> = emptyMap()

  constructor(name: string) {
    this.name = name
  }

  /** Must be bound: callers use it as a standalone function. */
  abstract readonly track: (key: string, ...args: Arguments) => void

  get eventName(): string {
    return this.name
  }

  /** The live map, not a copy. */
  get eventData(): Record<string, Value> {
    return this.data
  }

  /** Replaces the map instead of clearing it, so that earlier references keep the old counts. */
  drop(): void {
    this.data = emptyMap()
  }
}

/** A map without a prototype, so that a caller's key cannot collide with an inherited one such as "constructor". */
export function emptyMap<Value>(): Record<string, Value> {
  return Object.create(null) as Record<string, Value>
}
