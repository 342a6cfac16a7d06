/*
 * Shows the 2026 search for one of two scopes: the root with its all tab, or a single category
 * with tabs and filters. The root's text is in a shared store, while a category starts from the
 * text in its scope and then keeps its own. Opening a category pushes a route; switching between
 * categories changes just that route's tab parameter, so text and filters survive. Both scopes
 * pass their text source and callbacks to `makeRenderScene` and report views through one hook.
 */
import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDerivedValue, withTiming } from 'react-native-reanimated'
import { useAnalytics } from '@/analytics/useAnalytics'
import { Surface } from '@/design-system/classic/Surface'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { MOTION } from '@/design-system/tokens2026/motion'
import { router } from '@/navigation/router'
import { searchTabStore } from '@/navigation/tabs/screenTabStores'
import { ScrollingTabBar } from '@/ui/kit/ScrollingTabBar'
import { useLatest } from '@/utils/useLatest'
import { getActiveSearchFilterIds } from '../events/filterEvents'
import { getSearchMode, trackSearchResultsViewed, trackSearchTabChanged } from '../events/searchEvents'
import { SearchBarController } from '../field/SearchBarController'
import { getPaymentOmnisearchFilter } from '../filters/queryTerms'
import { useFilterSheet } from '../filters/useFilterSheet'
import { useSearchFilters } from '../filters/useSearchFilters'
import type { PagedTabKey, SearchTabKey } from '../searchObjects'
import { getSearchResultsTabKeyForObject, searchResultsHref } from '../searchResultsRoute'
import { searchQueryStore, useSearchText } from '../searchStores'
import { makeRenderScene, type SearchTabResult, useSearchRoutes } from './scenes'

type CategoryScope = { kind: 'category'; tabKey: PagedTabKey; initialQuery?: string }

export type SearchScope = { kind: 'root' } | CategoryScope

type Search2026Props = { scope: SearchScope; isScreenFocused: boolean; showFeedbackPrompt?: boolean }

export function Search2026({ scope, ...props }: Search2026Props) {
  return (
    <Surface fill>
      {scope.kind === 'root' ? <RootSearch {...props} /> : <CategorySearch {...props} scope={scope} />}
    </Surface>
  )
}

function openCategory(objectType: string, text?: string) {
  const tabKey = getSearchResultsTabKeyForObject(objectType)
  // An object type without a results tab has no key, and the press then does nothing.
  if (tabKey) router.push(searchResultsHref(tabKey, text))
}

/** The tab's first screen: the bar, and the all tab. */
function RootSearch({ isScreenFocused, showFeedbackPrompt }: Omit<Search2026Props, 'scope'>) {
  const text = useSearchText(undefined, true)
  const surface = 'all_tab'
  useTrackView({ tab: 'all', surface, text, isScreenFocused })
  const renderScene = makeRenderScene({
    newUI: true,
    surface,
    showFeedbackPrompt,
    navigateToTab: openCategory,
    // The text is read from the store at the moment of the press, so it is the latest one typed.
    navigateToViewAll: (objectType) => openCategory(objectType, searchQueryStore.getState()),
  })
  return (
    <>
      <View style={styles.bar}>
        <SearchBarController focusOnTabReselect />
      </View>
      {renderScene({ key: 'all' }, true)}
    </>
  )
}

/** The results route: one category at a time, with a text and filters of its own. */
function CategorySearch({
  scope: { tabKey, initialQuery = '' },
  isScreenFocused,
}: Search2026Props & { scope: CategoryScope }) {
  const analytics = useAnalytics()
  // `initialQuery` counts on mount alone. A later change of the scope does not overwrite what the
  // user has typed.
  const [text, setText] = useState(initialQuery)
  const [isLoading, setLoading] = useState(false)
  const filters = useSearchFilters()
  const { pills, sheet } = useFilterSheet(filters, tabKey)
  const surface = 'category_tab'
  useTrackView({ tab: tabKey, surface, text, isScreenFocused })

  const { routes } = useSearchRoutes(true, tabKey)
  const index = routes.findIndex(({ key }) => key === tabKey)
  // An animated copy of the index: the tab bar can glide to the new tab while the scene below
  // switches at once.
  const position = useDerivedValue(() => withTiming(index, MOTION.standard))
  const changeTab = (at: number) => {
    const toTab = routes[at]?.key ?? tabKey
    // Read before navigating, because the change of tab makes `useTrackView` reset this clock.
    const dwellTimeMs = searchTabStore.getEffectiveDwellMs()
    trackSearchTabChanged(analytics, { fromTab: tabKey, toTab, source: 'header_tap', dwellTimeMs })
    // The all tab is a screen of its own below this one, so it is reached by dismissing, and it
    // still has its earlier text. The other tabs stay on this route.
    if (toTab === 'all') router.dismissTo('/search')
    else router.setParams<'/search/results'>({ tab: toTab })
  }

  const paymentFilters = filters.getFilters('payments')
  const paymentSelections = filters.getSelections('payments')
  // Memoized: "in the last …" ends at the current second, so each render would be a new request.
  const paymentSearch = useMemo(
    () => getPaymentOmnisearchFilter(paymentFilters, paymentSelections),
    [paymentFilters, paymentSelections],
  )
  // Tabs other than payments search with or without a text, with their filters as a query string.
  // Payments do so once there is a text, such as "a"; with an empty one they read their list,
  // which takes the selections themselves.
  const getTabResult = (key: SearchTabKey): SearchTabResult => {
    const selections = filters.getSelections(key)
    const activeFilterIds = getActiveSearchFilterIds(filters.getFilters(key), selections)
    if (key !== 'payments')
      return { source: 'omnisearch', filterQuery: filters.getFilterQueryString(key), activeFilterIds }
    // The payments list takes no text.
    return text
      ? { source: 'omnisearch', ...paymentSearch, activeFilterIds }
      : { source: 'list', selections, activeFilterIds }
  }
  const renderScene = makeRenderScene({
    newUI: true,
    surface,
    searchQuery: text,
    getTabResult,
    filterPills: pills,
    isScreenFocused,
    navigateToTab: openCategory,
    onLoadingChange: setLoading,
  })

  return (
    <>
      <View style={styles.bar}>
        <SearchBarController value={text} onChange={setText} isLoading={isLoading} />
      </View>
      <ScrollingTabBar variant="2026" routes={routes} index={index} position={position} onPress={changeTab} />
      {renderScene({ key: tabKey }, true)}
      {sheet}
    </>
  )
}

type View2026 = { tab: SearchTabKey; surface: string; text: string; isScreenFocused: boolean }

/** Reports each tab that comes into view, and again when typing turns browsing into a search; not each keystroke. */
function useTrackView({ tab, surface, text, isScreenFocused }: View2026): void {
  const analytics = useAnalytics()
  const mode = getSearchMode(text)
  // Read through a ref so that the text is no dependency of the effect below. Going from "a" to
  // "ab" leaves the mode as it is and sends nothing, while an event that is sent still carries the
  // current text.
  const latestText = useLatest(text)
  useEffect(() => {
    if (isScreenFocused)
      trackSearchResultsViewed(analytics, { mode, tab, surface, query: latestText.current })
  }, [analytics, isScreenFocused, mode, tab, surface, latestText])
  // Kept apart from the report above, since a change of mode alone must not restart the dwell
  // time: the user is still on the same tab.
  useEffect(() => {
    if (isScreenFocused) searchTabStore.resetDwell()
  }, [isScreenFocused, tab])
}

const { spacing2, spacing3, spacing6 } = dsSizes.padding

const styles = StyleSheet.create({
  bar: { paddingHorizontal: spacing6, paddingTop: spacing2, paddingBottom: spacing3 },
})
