/*
 * Reads the parameters of the search results route and builds links to it. The readers reduce a
 * parameter, which may be a text, a list or missing, to one usable value. `searchResultsHref`
 * cleans its text with the same reader, so a link reads back in the mode it was built for.
 */
import { isPagedTabKey, objectToTabKey } from './pagedTabs'
import type { PagedTabKey } from './searchObjects'

export const SEARCH_RESULTS_ROUTE = '/search/results'

type Param = string | readonly string[] | undefined

/**
 * Of a repeated parameter the first value counts; an empty list gives undefined.
 */
const getFirst = (param: Param) => (typeof param === 'string' ? param : param?.[0])

export const getSearchResultsMode = (mode: Param): 'query' | 'browse' =>
  getFirst(mode) === 'query' ? 'query' : 'browse'

/**
 * `||` rather than `??`, so that a text of blanks, trimmed to an empty one, counts as none.
 */
export const getSearchResultsQuery = (query: Param): string | undefined =>
  getFirst(query)?.trim() || undefined

/** Without a typed text, the screen lists a category. */
export const isSearchResultsQueryMode = (mode: Param, query: Param): boolean =>
  getSearchResultsMode(mode) === 'query' && getSearchResultsQuery(query) !== undefined

export function getSearchResultsTitleValues(query: Param, tab: string) {
  const text = getSearchResultsQuery(query)
  return text === undefined ? undefined : { query: text, tab }
}

export function getInitialSearchResultsTabKey(tab: Param): PagedTabKey | 'all' {
  const key = getFirst(tab)
  return isPagedTabKey(key) ? key : 'all'
}

export function getSearchResultsTabKeyForObject(objectType: string): PagedTabKey | null {
  const key = objectToTabKey(objectType)
  return isPagedTabKey(key) ? key : null
}

/**
 * "all" is not a category, so a missing or unknown tab ends up at "payments".
 */
export function getSearchResultsCategoryTabKey(tab: Param): PagedTabKey {
  const key = getInitialSearchResultsTabKey(tab)
  return key === 'all' ? 'payments' : key
}

/** A category's list: its matches for the text, or without one all of it. */
export function searchResultsHref(tab: string, text?: string) {
  // A text of blanks makes a browse link, with no `query` in it.
  const query = getSearchResultsQuery(text)
  const params = query ? { tab, mode: 'query' as const, query } : { tab, mode: 'browse' as const }
  return { pathname: `/(signedIn)/(merchant_root)/(root)${SEARCH_RESULTS_ROUTE}` as const, params }
}
