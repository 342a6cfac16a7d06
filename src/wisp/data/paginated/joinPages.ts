export type Item = { id: string }

type Page = { data?: Item[] | null; hasMore?: boolean | null }
type Result = Record<string, unknown>

/** Appends the next page to the list, skipping rows that it already contains. */
export function joinPages(previous: Result, next: Result | undefined, key: string): Result {
  const before = previous[key] as Page | undefined | null
  const page = next?.[key] as Page | undefined | null
  if (!before || !page) return previous
  const rows = before.data ?? []
  const known = new Set(rows.map((row) => row.id))
  const added = (page.data ?? []).filter((row) => !known.has(row.id))
  return { ...previous, [key]: { ...page, data: [...rows, ...added] } }
}

/**
 * Replaces the first page with a fresh one. Later rows are kept only if the fresh page ends on a row already listed.
 */
export function renewFirstPage(previous: Result, fresh: Result, key: string): Result {
  const before = previous[key] as Page | undefined | null
  const first = fresh[key] as Page | undefined | null
  const rows = before?.data ?? []
  const end = rows.findIndex((row) => row.id === lastIdOf(fresh, key))
  const behind = end >= 0 && first?.hasMore ? rows.slice(end + 1) : []
  return behind.length > 0 ? joinPages(fresh, { [key]: { ...before, data: behind } }, key) : fresh
}

export const lastIdOf = (result: Result | undefined, key: string) =>
  (result?.[key] as Page | undefined | null)?.data?.at(-1)?.id
