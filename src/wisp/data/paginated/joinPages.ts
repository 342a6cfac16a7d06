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
export function renewFirstPage(previous: Result, fresh: Result, key: string, isLoadingMore: boolean): Result {
  const rows = rowsOf(previous, key)
  const end = rows.findIndex((row) => row.id === lastIdOf(fresh, key))
  // A list that nobody has scrolled stays one page long. A next page on its way needs the row that it follows.
  const isOnePage = !isLoadingMore && rows.length <= rowsOf(fresh, key).length
  return keepBehind(previous, fresh, key, end >= 0 && !isOnePage ? rows.slice(end + 1) : [])
}

/** Replaces the rows behind the row `after` with a fresh page, as far as that reaches. */
export function renewLaterPage(
  previous: Result,
  fresh: Result,
  key: string,
  after: string,
  isLoadingMore: boolean,
): Result {
  const rows = rowsOf(previous, key)
  const start = rows.findIndex((row) => row.id === after) + 1
  // Nothing is left to replace: the list has begun again meanwhile.
  if (start === 0 || start === rows.length || !fresh[key]) return previous
  const before = { ...previous, [key]: { ...(previous[key] as Page), data: rows.slice(0, start) } }
  const renewed = joinPages(before, fresh, key)
  const end = rows.findIndex((row) => row.id === lastIdOf(fresh, key)) + 1
  // If its last row is new to the list, the page takes the place of as many rows: so the list gets no shorter, and the
  // next page puts right what this one has taken too many or too few.
  const added = rowsOf(renewed, key).length - start
  const behind = rows.slice(end > start ? end : start + added)
  // A few rows that new ones have pushed out of the last page. Reading on for them would add a page with each renewal.
  const isShortRest = !isLoadingMore && hasMoreBehind(previous[key] as Page) && behind.length * 2 < added
  return keepBehind(previous, renewed, key, isShortRest ? [] : behind)
}

/** Lists paged by offset have only a count. */
const hasMoreBehind = (page: Page | undefined | null) =>
  page?.hasMore ?? Boolean(page?.next_page || (page?.count ?? 0) > (page?.data?.length ?? 0))

function keepBehind(previous: Result, fresh: Result, key: string, behind: Item[]): Result {
  const page = fresh[key] as Page | undefined | null
  if (!hasMoreBehind(page)) return fresh
  // What comes next is known from the last page that was loaded.
  const { hasMore: hasNext, next_page: next } = (previous[key] ?? {}) as Page
  const last = { ...page, hasMore: hasNext, ...(next !== undefined && { next_page: next }), data: behind }
  const joined = joinPages(fresh, { [key]: last }, key)
  return lastIdOf(joined, key) === lastIdOf(fresh, key) ? fresh : joined
}

export const rowsOf = (result: Result | undefined, key: string): Item[] =>
  (result?.[key] as Page | undefined | null)?.data ?? []

export const lastIdOf = (result: Result | undefined, key: string) => rowsOf(result, key).at(-1)?.id
