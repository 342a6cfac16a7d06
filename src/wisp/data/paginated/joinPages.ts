export type Item = { id: string }

type Page = {
  data?: Item[] | null
  hasMore?: boolean | null
  count?: number | null
  /** The token of the page that follows. */
  next_page?: string | null
}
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
  // Lists paged by offset have only a count.
  const hasMore =
    first?.hasMore ?? Boolean(first?.next_page || (first?.count ?? 0) > (first?.data?.length ?? 0))
  const behind = end >= 0 && hasMore ? rows.slice(end + 1) : []
  if (behind.length === 0) return fresh
  // What comes next is known from the last page that was loaded.
  const { hasMore: hasNext, next_page: next } = before ?? {}
  const last = { ...first, hasMore: hasNext, ...(next !== undefined && { next_page: next }), data: behind }
  return joinPages(fresh, { [key]: last }, key)
}

export const lastIdOf = (result: Result | undefined, key: string) =>
  (result?.[key] as Page | undefined | null)?.data?.at(-1)?.id
