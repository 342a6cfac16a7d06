/** Resolves to the value of its flag. */
export type Gate<Flag extends string> = { flag: Flag }
export type FlaggableBoolean<Flag extends string> = boolean | Gate<Flag>

/** A list entry that expands to `values` while its flag is on, and to nothing while it is off. */
export type GatedEntry<Item, Flag extends string> = { flag: Flag; values: FlaggableList<Item, Flag> }
export type FlaggableList<Item, Flag extends string> = readonly (Item | GatedEntry<Item, Flag>)[]

export type FlagValues<Flag extends string> = Readonly<Record<Flag, boolean>>

export const resolveFlaggable = <Flag extends string>(
  value: FlaggableBoolean<Flag>,
  flags: FlagValues<Flag>,
): boolean => (typeof value === 'boolean' ? value : flags[value.flag])

/** Returns a new list with all gated entries resolved, including nested ones. */
export function resolveFlaggableArray<Item, Flag extends string>(
  list: FlaggableList<Item, Flag>,
  flags: FlagValues<Flag>,
): Item[] {
  return list.flatMap((entry): Item[] => {
    if (!isGatedEntry(entry)) return [entry]
    return flags[entry.flag] ? resolveFlaggableArray(entry.values, flags) : []
  })
}

const isGatedEntry = <Item, Flag extends string>(
  entry: Item | GatedEntry<Item, Flag>,
): entry is GatedEntry<Item, Flag> =>
  typeof entry === 'object' && entry !== null && 'flag' in entry && 'values' in entry
