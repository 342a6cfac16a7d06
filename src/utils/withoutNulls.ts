/** The entries of a list from the server, which may hold null where one entry could not be resolved. */
export function withoutNulls<Item>(list: readonly (Item | null | undefined)[] | null | undefined): Item[] {
  return (list ?? []).filter((item) => item !== null && item !== undefined)
}
