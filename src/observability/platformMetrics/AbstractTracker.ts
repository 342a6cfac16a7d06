/** Counts something in memory until a report takes the counts away. */
export abstract class AbstractTracker<Value, Arguments extends unknown[]> {
  readonly name: string
  protected data: Record<string, Value> = emptyMap()

  constructor(name: string) {
    this.name = name
  }

  /** Bound to its tracker: callers hold it as a free function. */
  abstract readonly track: (key: string, ...args: Arguments) => void

  get eventName(): string {
    return this.name
  }

  /** The live map, not a copy. */
  get eventData(): Record<string, Value> {
    return this.data
  }

  /** Replaces the map: whoever took it before keeps the old counts. */
  drop(): void {
    this.data = emptyMap()
  }
}

/** Keys come from callers: none may meet an inherited one, such as "constructor". */
export function emptyMap<Value>(): Record<string, Value> {
  return Object.create(null) as Record<string, Value>
}
