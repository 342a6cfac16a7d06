/*
 * Searches one category tab and shows its hits in the 2026 or the classic look. The tab's terms,
 * the pills' terms and the typed text are joined into one query, whose deferred copy goes to the
 * data hook. The resulting list feeds both the result reporting and the rows. The 2026 look leaves
 * loading, failure and empty states to `CategoryList2026`, while the classic look chooses between
 * them here.
 */
import { type ReactElement, useDeferredValue } from 'react'
import { Surface } from '@/design-system/classic/Surface'
import { getListState } from '@/ui/kit/list/getListState'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { getObjectType, readFacets, type SearchHit } from '../SearchHit'
import { useTillbookSearchData } from '@/ui/search/useTillbookSearchData'
import { useIntl } from '@wisp/intl'
import { useTrackUnrecognizedSearchResults } from '../events/unrecognizedResults'
import { searchObjectToFilter, type StructuredFilters } from '../filters/queryTerms'
import type { SearchTabKey } from '../searchObjects'
import { FilteredSearchResult } from '../rows/FilteredSearchResult'
import { messages } from '../searchMessages'
import { formatObjectName, formatResultCount } from '../searchObjectMetadata'
import { useSearchText } from '../searchStores'
import { CategoryList2026 } from './CategoryList2026'
import { HitList } from './HitList'
import { ClassicNoResults, InitialEmptyComponent, SearchFailure } from './listStates'
import { SearchSectionHeader } from './SearchSectionHeader'
import { type SearchListProps, useReportResults } from './useReportResults'

type FilteredSearchListProps = SearchListProps & {
  tab?: SearchTabKey
  /** The tab's own query terms. */
  filter: string
  /** Narrows the classic "other" tab to one object type. */
  filterObject?: string
  onClearFilterObject?: () => void
  /** Defaults to the text of the shared field. */
  searchQuery?: string
  /** The terms of the filter pills. */
  filterQuery?: string
  structuredFilters?: StructuredFilters
  filterPills?: ReactElement
  newUI?: boolean
  isScreenFocused?: boolean
}

const pageSize = 15
const testID = 'search-list-filtered'

/** The hits of one category tab. Without a text, the 2026 look lists the whole category and the classic look nothing. */
export function FilteredSearchList({
  isFocused,
  tab = 'other',
  filter,
  filterObject,
  onClearFilterObject,
  searchQuery,
  filterQuery,
  structuredFilters,
  filterPills,
  newUI = false,
  surface = 'category_tab',
  activeFilterIds = [],
  isScreenFocused = true,
  onLoadingChange,
}: FilteredSearchListProps) {
  const intl = useIntl()
  const text = useSearchText(searchQuery, isFocused)
  const terms = [filterObject && `is:${searchObjectToFilter(filterObject)}`, filter, filterQuery, text]
  // Absent and empty terms drop out before the join: `is:invoice`, no pills and the text `book`
  // give `is:invoice book`. The classic look without a text gets an empty query, even when the tab
  // has terms of its own.
  const wanted = text || newUI ? terms.filter(Boolean).join(' ').trim() : ''
  // While the user types, React may first render with the previous query and catch up afterwards,
  // which keeps the field responsive. Until then `wanted` and `requested` differ, and the list
  // still belongs to the older query.
  const requested = useDeferredValue(wanted)
  const isPending = wanted !== requested
  const input = { query: requested, count: pageSize, facets: true, ...structuredFilters }
  const list = useTillbookSearchData(input, !isFocused || !requested)
  const { data, response } = list

  // `query` is the typed text alone; the terms of the tab and the pills are not part of it.
  const context = { tab, surface, query: text, activeFilterIds }
  const report = { newUI, isFocused, input, list, count: response?.count, isPending, onLoadingChange }
  const analytics = useReportResults({ ...context, ...report })
  useTrackUnrecognizedSearchResults(isFocused ? data : undefined, analytics)
  // Must stay below the hooks, since React needs the same hooks in the same order on each render,
  // focused or not.
  if (!isFocused) return null

  const renderHit = (hit: SearchHit, index: number) => (
    <FilteredSearchResult
      {...context}
      item={hit}
      index={index}
      analytics={analytics}
      variant={newUI ? '2026' : 'classic'}
    />
  )
  if (newUI) {
    // Either the text, the pills' terms or an active filter id is enough to narrow the list.
    // `isPending` counts as well further down: just after the text is erased, an empty list may
    // still answer the old text, and must not be taken for a category without any objects.
    const isNarrowed = text.trim() !== '' || Boolean(filterQuery) || activeFilterIds.length > 0
    return (
      <CategoryList2026
        testID={testID}
        tab={tab}
        list={list}
        renderHit={renderHit}
        isWholeCategory={!isNarrowed && !isPending}
        isScreenFocused={isScreenFocused}
        filterPills={filterPills}
      />
    )
  }

  const state = getListState(list)
  const first = data?.[0]
  // Prefers the count for the whole search to the rows loaded so far: with 15 rows loaded and 42
  // under `all`, the header says 42. A count of 0 is kept, because `??` falls through only on null
  // or undefined.
  const total = readFacets(response?.facets)['all'] ?? data?.length ?? 0
  // A filter that matches nothing keeps its header too: the link is the only way to remove it.
  const header = (first || filterObject) && (
    <SearchSectionHeader
      object={filterObject ?? (first ? getObjectType(first) : '')}
      section={{
        title: filterObject
          ? `${total} ${formatObjectName(intl, filterObject, total)}`
          : formatResultCount(intl, total),
      }}
      linkLabel={filterObject && intl.formatMessage(messages.clearFilter)}
      onPress={() => onClearFilterObject?.()}
    />
  )
  // Rows that are already there stay visible in the failed and loading states too, with the
  // failure or the loading screen placed before them.
  return (
    <Surface fill>
      {text === '' ? (
        <InitialEmptyComponent />
      ) : (
        <>
          {state === 'failed' && <SearchFailure onRetry={() => void list.refetch()} />}
          {state === 'loading' && <LoadingScreen />}
          {(first || state === 'empty') && (
            <HitList
              testID={testID}
              list={list}
              newUI={false}
              renderHit={renderHit}
              header={header || undefined}
              empty={<ClassicNoResults />}
            />
          )}
        </>
      )}
    </Surface>
  )
}
