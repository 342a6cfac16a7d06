/*
 * Renders the search results route in one of two looks, chosen by `useNewUI` inside the activation
 * wrapper. For the 2026 look, the route's parameters become a category scope for `Search2026`;
 * `ClassicSearch` is handed none of them.
 */
import { useIsFocused } from 'expo-router'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useNewUI } from '@/session/access/useNewUI'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import {
  getSearchResultsCategoryTabKey,
  getSearchResultsQuery,
  isSearchResultsQueryMode,
} from '../searchResultsRoute'
import { ClassicSearch } from './ClassicSearch'
import { Search2026 } from './Search2026'

/** One category of search. The classic look has no such screen, and shows its whole search. */
export function SearchResults() {
  return <ActivationWrapper>{useNewUI() ? <SearchResults2026 /> : <ClassicSearch />}</ActivationWrapper>
}

/**
 * A component of its own, so that its hooks run only in the 2026 look.
 */
function SearchResults2026() {
  const { tab, mode, query } = useRouteParams('/search/results')
  usePendingCustomerNavigation('search')
  const tabKey = getSearchResultsCategoryTabKey(tab)
  // The text goes along only in query mode: `mode` "query" with " ann " gives "ann", while a blank
  // text gives undefined.
  const initialQuery = isSearchResultsQueryMode(mode, query) ? getSearchResultsQuery(query) : undefined
  return <Search2026 scope={{ kind: 'category', tabKey, initialQuery }} isScreenFocused={useIsFocused()} />
}
