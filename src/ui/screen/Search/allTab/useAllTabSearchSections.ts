/*
 * Supplies the all tab with tiles or result sections, depending on whether the trimmed text is
 * empty. Hits and facets come from the same response, so the counts of the sections belong to the
 * rows they hold.
 */
import { readFacets } from '../SearchHit'
import { useTillbookSearchData } from '@/ui/search/useTillbookSearchData'
import { useIntl } from '@wisp/intl'
import { getVisibleSearchCategoryTabKeys } from '../availability/searchAvailability'
import { useSearchCategoryVisit } from '../availability/SearchCategoryVisitProvider'
import { searchCategoryTabKeys } from '../pagedTabs'
import { getCategoryTiles, getResultSections } from './sections'

/** The all tab of the 2026 look: tiles without a text, and with one the sections of a single request. */
export function useAllTabSearchSections(text: string, isActive: boolean) {
  const intl = useIntl()
  const { enabled, visibleTabKeys } = useSearchCategoryVisit()
  const query = text.trim()
  const input = { query, count: 50, offset: 0, facets: true }
  const list = useTillbookSearchData(input, !isActive || !query)
  // While no visit has fixed its tabs, `visibleTabKeys` is null and the optional categories are
  // left out.
  const tabKeys = enabled ? (visibleTabKeys ?? getVisibleSearchCategoryTabKeys()) : searchCategoryTabKeys
  return {
    input,
    list,
    facets: query ? [] : getCategoryTiles(intl, tabKeys),
    sections: getResultSections(intl, list.data ?? [], readFacets(list.response?.facets)),
  }
}
