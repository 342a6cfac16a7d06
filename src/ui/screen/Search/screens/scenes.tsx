/*
 * Builds the tabs of a search screen and the function that renders each one. `useSearchRoutes`
 * turns a tab table into routes, and the renderer from `makeRenderScene` takes a route's key and
 * picks the list for it. Both default to `pagedTabs`, so a screen that asks for the legacy routes
 * has to hand the legacy table to `makeRenderScene` as well. Otherwise a key that only the legacy
 * table has would render nothing.
 */
import type { ReactElement } from 'react'
import { useIntl } from '@wisp/intl'
import { AllSearchList } from '../allTab/AllSearchList'
import { useSearchCategoryVisit } from '../availability/SearchCategoryVisitProvider'
import type { StructuredFilters } from '../filters/queryTerms'
import type { SearchFilterSelections } from '../filters/searchFilters'
import { FilteredSearchList } from '../lists/FilteredSearchList'
import { SearchPaymentsList2026 } from '../lists/SearchPaymentsList2026'
import { getTabEntries, legacyPagedTabs, pagedTabs, type SearchTabTable } from '../pagedTabs'
import { messages } from '../searchMessages'
import type { SearchTabKey } from '../searchObjects'

export type SearchRoute = { key: SearchTabKey; title: string; testID: string }

/** A screen's tabs. `keptTabKey` stays even if the visit does not offer it: a link may have opened it. */
export function useSearchRoutes(
  isCategoryTable = true,
  keptTabKey?: SearchTabKey,
): { routes: SearchRoute[] } {
  const intl = useIntl()
  const { enabled, visibleTabKeys } = useSearchCategoryVisit()
  // Null means that nothing is narrowed: the legacy table, or a visit that is not enabled, keeps
  // every tab of its table.
  const offered: readonly SearchTabKey[] | null = isCategoryTable && enabled ? visibleTabKeys : null
  // The filter only removes entries, so the table sets the order, and a `keptTabKey` that the
  // table lacks adds no tab.
  const tabs = getTabEntries(isCategoryTable ? pagedTabs : legacyPagedTabs)
    .filter(([key]) => !offered || offered.includes(key) || key === keptTabKey)
    .map(([key, { tabTitle }]) => ({ key, tabTitle }))
  // "all" is put in front after the filtering, so it is there even when the visit offers no
  // category.
  return {
    routes: [{ key: 'all' as const, tabTitle: messages.tabs.all }, ...tabs].map(({ key, tabTitle }) => ({
      key,
      title: intl.formatMessage(tabTitle),
      testID: `search-tab-${key}`,
    })),
  }
}

/** Where a tab of the 2026 look gets its rows, and what narrows them. */
export type SearchTabResult = { activeFilterIds: readonly string[] } & (
  | { source: 'list'; selections: SearchFilterSelections }
  | { source: 'omnisearch'; filterQuery?: string; structuredFilters?: StructuredFilters }
)

type SceneOptions = {
  navigateToTab: (objectType: string) => void
  navigateToViewAll?: (objectType: string) => void
  /** Without it, the lists read the shared field's text. */
  searchQuery?: string
  getTabResult?: (tabKey: SearchTabKey) => SearchTabResult
  /** The object type that narrows the "other" tab. */
  extraFilter?: string
  onClearExtraFilter?: () => void
  tabs?: SearchTabTable
  newUI?: boolean
  filterPills?: ReactElement
  showFeedbackPrompt?: boolean
  surface?: string
  isScreenFocused?: boolean
  onLoadingChange?: (loading: boolean) => void
}

/**
 * The returned function keeps the options of this call, so changed options reach the scenes only
 * through a renderer made anew.
 */
export function makeRenderScene({ tabs = pagedTabs, ...options }: SceneOptions) {
  const { searchQuery, newUI, surface, filterPills, isScreenFocused, onLoadingChange } = options
  return function renderScene({ key }: { key: SearchTabKey }, isFocused: boolean) {
    // Asked for before the "all" check, so that tab gets its `activeFilterIds` too, but not the
    // selections or filter query.
    const result = options.getTabResult?.(key)
    const list = { isFocused, surface, activeFilterIds: result?.activeFilterIds, onLoadingChange }
    if (key === 'all') {
      return (
        <AllSearchList
          {...list}
          searchQuery={searchQuery}
          newUI={newUI}
          showFeedbackPrompt={options.showFeedbackPrompt}
          onPress={options.navigateToTab}
          onViewAll={options.navigateToViewAll}
        />
      )
    }
    const category = { ...list, filterPills, isScreenFocused }
    // Comes before the table lookup, so this list does not depend on `tabs`. It is narrowed by
    // selections alone and gets no `searchQuery`.
    if (result?.source === 'list')
      return <SearchPaymentsList2026 {...category} selections={result.selections} />
    const tab = tabs[key]
    // `SearchTabKey` also names kinds that have no tab, so the lookup can miss.
    if (!tab) return null
    return (
      <FilteredSearchList
        {...category}
        // Another tab's rows must not show while this one's request is deferred.
        key={key}
        tab={key}
        filter={tab.filter}
        filterObject={key === 'other' ? options.extraFilter : undefined}
        onClearFilterObject={options.onClearExtraFilter}
        searchQuery={searchQuery}
        filterQuery={result?.filterQuery}
        structuredFilters={result?.structuredFilters}
        newUI={newUI}
      />
    )
  }
}
