/** A seeded generator: the same seed gives the same sequence. */
export type Random = {
  /** From 0 up to, not including, 1. */
  next: () => number
  /** Both ends are inclusive. */
  integer: (min: number, max: number) => number
  /**
   * A probability of 0 is never true and 1 always is, because `next` stays below 1.
   */
  chance: (probability: number) => boolean
  /**
   * Throws on an empty list.
   */
  pick: <Item>(items: readonly Item[]) => Item
  id: (prefix: string) => string
}

/**
 * Without I, O, l and 0, which are easily misread.
 */
const letters = 'ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz123456789'

export function createRandom(seed: number): Random {
  let state = seed >>> 0
  const next = () => {
    state = (state + 0x6d2b79f5) >>> 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296
  }
  // The `+ 1` makes `max` reachable: from 1 to 6, a `next()` of 0.5 gives 1 + 3 = 4.
  const integer = (min: number, max: number) => min + Math.floor(next() * (max - min + 1))
  const pick = <Item>(items: readonly Item[]): Item => {
    const item = items[integer(0, items.length - 1)]
    if (item === undefined) throw new Error('Nothing to pick from')
    return item
  }
  return {
    next,
    integer,
    pick,
    chance: (probability) => next() < probability,
    id: (prefix) => {
      const codes: number[] = []
      while (codes.length < 16) codes.push(letters.charCodeAt(integer(0, letters.length - 1)))
      return `${prefix}_${String.fromCharCode(...codes)}`
    },
  }
}

/**
 * Turns a text into a seed for `createRandom`, the same one each time. `Math.imul` keeps the
 * product within 32 bits, where plain multiplication would lose low digits, and `>>> 0` makes the
 * result unsigned.
 */
export function seedOf(text: string): number {
  return (
    Array.from(text).reduce(
      (hash, letter) => Math.imul(hash ^ letter.charCodeAt(0), 16_777_619),
      2_166_136_261,
    ) >>> 0
  )
}
