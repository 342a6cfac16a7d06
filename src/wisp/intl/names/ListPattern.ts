/** CLDR's patterns for lists: "2" for two items; "start", "middle" and "end" for more. */
export type ListPatterns = Readonly<Record<string, Readonly<Record<string, string>>>>

type ListFormatter = (items: readonly string[], options: { patternType: string }) => string

/**
 * For A, B, C and D, "start" joins A and B, "middle" adds C to that text, and "end" adds D.
 */
export function ListPattern(listPatterns: ListPatterns): ListFormatter {
  return (items, { patternType }) => {
    const patterns = listPatterns[`listPattern-type-${patternType}`]
    if (!patterns) throw new Error(`There is no list pattern "${patternType}"`)
    // Both slots are filled in one pass by a function, so an item containing "{0}" or "$1" is
    // inserted unchanged.
    const join = (name: string, first: string, second: string) =>
      (patterns[name] ?? '{0}, {1}').replace(/\{([01])\}/g, (_, index) => (index === '0' ? first : second))

    const [first = '', second = ''] = items
    if (items.length < 2) return first
    if (items.length === 2) return join('2', first, second)
    // Without an initial value, reduce starts with the first item as the list and with index 1.
    const beforeLast = items
      .slice(0, -1)
      .reduce((list, item, index) => join(index === 1 ? 'start' : 'middle', list, item))
    return join('end', beforeLast, items.at(-1)!)
  }
}
