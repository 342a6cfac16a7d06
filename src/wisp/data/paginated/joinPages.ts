export type Item = { id: string }

type Page = { data?: Item[] | null }
type Result = Record<string, unknown>

/** The list so far with the next page behind it, and without what both hold. */
export function joinPages(previous: Result, next: Result | undefined, key: string): Result {
  const before = previous[key] as Page | undefined | null
  const page = next?.[key] as Page | undefined | null
  if (!before || !page) return previous
  const rows = before.data ?? []
  const known = new Set(rows.map((row) => row.id))
  const added = (page.data ?? []).filter((row) => !known.has(row.id))
  return { ...previous, [key]: { ...page, data: [...rows, ...added] } }
}

export const lastIdOf = (result: Result | undefined, key: string) =>
  (result?.[key] as Page | undefined | null)?.data?.at(-1)?.id
