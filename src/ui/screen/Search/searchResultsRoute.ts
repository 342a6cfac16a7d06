import { pagedTabs, type PagedTabKey } from './pagedTabs'

type Param = string | readonly string[] | undefined

const getFirst = (param: Param) => (typeof param === 'string' ? param : param?.[0])

export const getSearchResultsMode = (mode: Param): 'query' | 'browse' =>
  getFirst(mode) === 'query' ? 'query' : 'browse'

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
  const key = getFirst(tab) ?? ''
  return Object.hasOwn(pagedTabs, key) ? (key as PagedTabKey) : 'all'
}

export function getSearchResultsCategoryTabKey(tab: Param): PagedTabKey {
  const key = getInitialSearchResultsTabKey(tab)
  return key === 'all' ? 'payments' : key
}
