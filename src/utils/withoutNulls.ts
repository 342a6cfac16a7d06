export const notNullish = <Value>(value: Value | null | undefined): value is Value =>
  value !== null && value !== undefined

/** Drops nulls from a server list, which has null for each entry that could not be resolved. Anything else is empty. */
export function withoutNulls<Item>(list: readonly (Item | null | undefined)[] | null | undefined): Item[] {
  return Array.isArray(list) ? list.filter(notNullish) : []
}
