/*
 * Shows the first search tab in either of two looks. The outer component reads the text and wraps
 * the tap handlers with analytics, then hands both to one of the lists. Each list defers the text,
 * queries with it, reports the results and picks between loading, failure, empty and result views.
 * The deferred query may lag behind the typed text, so rows can belong to an earlier text for a
 * moment. The classic list groups hits into sections and may end with one of facet entries; the
 * 2026 list leaves the drawing to `AllSearchSections2026`.
 */
import { type ReactNode, useDeferredValue } from 'react'
import { View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { Surface } from '@/design-system/classic/Surface'
import { searchTabStore } from '@/navigation/tabs/screenTabStores'
import { useTabBarHeight } from '@/navigation/tabs/useTabBarHeight'
import { getListState } from '@/ui/kit/list/getListState'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoSectionList from '@/ui/kit/LumoSectionList'
import { KeyboardAnimatedEmptyState, useKeyboardInset } from '@/ui/kit/scroll/keyboardInset'
import { readFacets, type SearchHit } from '../SearchHit'
import { useTillbookSearchData } from '@/ui/search/useTillbookSearchData'
import { useIntl } from '@wisp/intl'
import { objectToAnalyticsFilter } from '../events/analyticsValues'
import { trackFilterClicked, trackSearchTabChanged } from '../events/searchEvents'
import { useTrackUnrecognizedSearchResults } from '../events/unrecognizedResults'
import { ClassicNoResults, InitialEmptyComponent, SearchFailure } from '../lists/listStates'
import { SearchSectionHeader } from '../lists/SearchSectionHeader'
import { SearchSkeleton } from '../lists/SearchSkeleton'
import { type SearchListProps, useReportResults } from '../lists/useReportResults'
import { messages } from '../searchMessages'
import { formatObjectName, formatResultCount } from '../searchObjectMetadata'
import { useSearchText } from '../searchStores'
import { AllSearchResult } from './AllSearchResult'
import { AllSearchSections2026 } from './AllSearchSections2026'
import { type FacetEntry, getClassicSections } from './sections'
import { useAllTabSearchSections } from './useAllTabSearchSections'

type AllSearchListProps = SearchListProps & {
  /** Opens the category that lists an object type. */
  onPress: (objectType: string) => void
  /** The same with the current text, in the 2026 look. */
  onViewAll?: (objectType: string) => void
  /** Defaults to the text of the shared field. */
  searchQuery?: string
  /**
   * Picks the list and also decides how a press on a category is tracked.
   */
  newUI?: boolean
  contentInsetTop?: number
  showFeedbackPrompt?: boolean
}

/** The first tab: hits of every kind, and the ways into the categories. */
export function AllSearchList({
  onPress,
  onViewAll = onPress,
  searchQuery,
  newUI = false,
  ...props
}: AllSearchListProps) {
  const analytics = useAnalytics()
  const text = useSearchText(searchQuery, props.isFocused)

  // Logs a tap either as a change of tab, with the time spent on this one, or as a filter choice.
  // The handlers call it before they open the category, so the dwell time is read while this tab
  // is still current.
  const trackPress = (
    objectType: string,
    source: 'section_heading' | 'more_section',
    isTabChange: boolean,
  ) => {
    const toTab = objectToAnalyticsFilter(objectType)
    const dwellTimeMs = searchTabStore.getEffectiveDwellMs()
    if (isTabChange) trackSearchTabChanged(analytics, { fromTab: 'all', toTab, source, dwellTimeMs })
    else trackFilterClicked(analytics, toTab, source)
  }
  // Headings show only while there is a text.
  const onHeadingPress = (objectType: string) => {
    trackPress(objectType, 'section_heading', false)
    onViewAll(objectType)
  }
  const onMorePress = (objectType: string) => {
    // In the 2026 look this press counts as a tab change, in the classic look as a filter.
    trackPress(objectType, 'more_section', newUI)
    onPress(objectType)
  }

  // Comes after the hooks, so their order stays the same whether or not the tab is focused.
  // Without focus the list unmounts, along with the state it holds.
  if (!props.isFocused) return null
  const List = newUI ? AllList2026 : ClassicAllList
  return (
    <Surface fill>
      <List {...props} text={text} onHeadingPress={onHeadingPress} onMorePress={onMorePress} />
    </Surface>
  )
}

/** Renders in pieces, with the keys in between: all the results take longer than a frame. */
const BetweenKeys = ({ children }: { children: ReactNode }) => useDeferredValue(children)

/**
 * What both lists receive; the two handlers already include the tracking.
 */
type ListProps = Omit<AllSearchListProps, 'onPress' | 'onViewAll' | 'searchQuery' | 'newUI'> & {
  text: string
  onHeadingPress: (objectType: string) => void
  onMorePress: (objectType: string) => void
}

function AllList2026({
  text,
  isFocused,
  surface = 'all_tab',
  activeFilterIds = [],
  onLoadingChange,
  onHeadingPress,
  onMorePress,
  ...layout
}: ListProps) {
  // May lag behind `text` while React is busy; the report below marks the results as pending as
  // long as the two differ.
  const query = useDeferredValue(text)
  const { input, list, facets, sections } = useAllTabSearchSections(query, isFocused)
  const context = { surface, query, activeFilterIds }
  const report = {
    isFocused,
    input,
    list,
    count: list.response?.count,
    isPending: query !== text,
    onLoadingChange,
  }
  const analytics = useReportResults({ ...context, ...report, tab: 'all', newUI: true })
  useTrackUnrecognizedSearchResults(list.data, analytics)
  const tabBarHeight = useTabBarHeight()
  const keyboardInset = useKeyboardInset()
  // With blank text there is nothing to search, so a pull to refresh does nothing.
  const reload = () => void (input.query && list.refetch())

  // Only a query without sections needs a full-screen state; sections on hand stay visible during
  // a reload or after a failure. A missing list state counts as loading. An empty result falls
  // through to `AllSearchSections2026`, which draws its own message, and so does blank text, which
  // shows the tiles there.
  const state = input.query && sections.length === 0 ? (getListState(list) ?? 'loading') : undefined
  return (
    <BetweenKeys>
      {state === 'loading' && <SearchSkeleton contentInsetTop={layout.contentInsetTop} />}
      {state === 'failed' && (
        <KeyboardAnimatedEmptyState bottomTabBarHeight={tabBarHeight}>
          <SearchFailure onRetry={reload} />
        </KeyboardAnimatedEmptyState>
      )}
      {state !== 'loading' && state !== 'failed' && (
        <AllSearchSections2026
          {...layout}
          {...context}
          facets={facets}
          sections={sections}
          refreshing={list.refetching}
          onRefresh={reload}
          onFacetPress={onMorePress}
          onViewAll={onHeadingPress}
          keyboardBottomInset={keyboardInset}
          analytics={analytics}
        />
      )}
    </BetweenKeys>
  )
}

/**
 * `key` is the object type, or `more` for the last section, and `offset` is the number of hits in
 * the sections above.
 */
type ClassicSection = { key: string; title: string; subtitle?: string; linkLabel?: string; offset: number }

function ClassicAllList({ text, isFocused, surface = 'all_tab', onHeadingPress, onMorePress }: ListProps) {
  const intl = useIntl()
  // The text is trimmed before the search, so a trailing space alone does not make a new query.
  const input = { query: useDeferredValue(text.trim()), count: 24, facets: true }
  const list = useTillbookSearchData(input, !input.query)
  const context = { tab: 'all', surface, query: text, activeFilterIds: [] }
  const analytics = useReportResults({ ...context, newUI: false, isFocused, input, list })
  useTrackUnrecognizedSearchResults(list.data, analytics)
  const tabBarHeight = useTabBarHeight()
  const keyboardInset = useKeyboardInset()
  const reload = () => void list.refetch()

  // Reached with blank text or without rows. Only the chosen element is mounted, and `rows` maps
  // to nothing because this branch has none to show.
  if (!input.query || !list.data?.length) {
    const states = {
      loading: <LoadingScreen />,
      failed: <SearchFailure onRetry={reload} />,
      empty: <ClassicNoResults subtitle={messages.allTab.emptyStateMessage} />,
      rows: null,
    }
    return (
      <BetweenKeys>
        <KeyboardAnimatedEmptyState bottomTabBarHeight={tabBarHeight}>
          {input.query ? states[getListState(list) ?? 'loading'] : <InitialEmptyComponent />}
        </KeyboardAnimatedEmptyState>
      </BetweenKeys>
    )
  }

  const { sections, others } = getClassicSections(list.data, readFacets(list.response?.facets))
  // Positions run on across sections: with 3 and 2 hits the offsets are 0 and 3, so the second hit
  // of the second section gets index 4. The link appears only if the count exceeds the hits on
  // hand, as with 12 counted and 3 loaded.
  const hitSections = sections.map(({ object, count, data }, index) => ({
    key: object,
    title: formatObjectName(intl, object, count),
    subtitle: formatResultCount(intl, count),
    linkLabel: count > data.length ? intl.formatMessage(messages.viewAll) : undefined,
    offset: sections.slice(0, index).reduce((total, earlier) => total + earlier.data.length, 0),
    data,
  }))
  // The offset can stay 0, because facet entries are drawn without using the index.
  const more = { key: 'more', title: intl.formatMessage(messages.moreResults), offset: 0, data: others }
  // The last section is added only if it has entries, as an empty one would still draw its
  // heading. Hits are keyed by `id`, facet entries by their object type.
  return (
    <BetweenKeys>
      <LumoSectionList<SearchHit | FacetEntry, ClassicSection>
        testID="search-list-all"
        sections={others.length > 0 ? [...hitSections, more] : hitSections}
        stickySectionHeadersEnabled={false}
        keyExtractor={(entry) => ('id' in entry ? entry.id : entry.object)}
        renderSectionHeader={({ section }) => (
          <SearchSectionHeader
            object={section.key}
            section={section}
            linkLabel={section.linkLabel}
            onPress={onHeadingPress}
          />
        )}
        renderItem={({ item, index, section }) => (
          <AllSearchResult
            {...context}
            item={item}
            index={section.offset + index}
            analytics={analytics}
            onPress={onMorePress}
          />
        )}
        refreshing={list.refetching}
        onRefresh={reload}
        ListFooterComponent={<View style={{ height: keyboardInset }} />}
        scrollIndicatorInsets={{ bottom: keyboardInset }}
      />
    </BetweenKeys>
  )
}
