/*
 * Turns the params of the results route into header options. The classic look changes only the
 * title, which can name both query and tab; the new look names the category and brings its own
 * header.
 */
import type { NativeStackNavigationOptions } from 'expo-router'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { RootTabDetailHeader2026 } from '@/ui/headers/RootTabDetailHeader2026'
import { pagedTabs } from '@/ui/screen/Search/pagedTabs'
import { messages } from '@/ui/screen/Search/searchMessages'
import {
  getInitialSearchResultsTabKey,
  getSearchResultsCategoryTabKey,
  getSearchResultsTitleValues,
  isSearchResultsQueryMode,
} from '@/ui/screen/Search/searchResultsRoute'
import type { IntlObject } from '@wisp/intl'

type ResultsParams = { mode?: string; query?: string; tab?: string }

/**
 * The `all` tab has its label among the search messages, so it is sorted out before the lookup in
 * `pagedTabs`. Outside query mode the label is not used and the title is that of the search tab.
 */
function getClassicTitle(intl: IntlObject, { mode, query, tab }: ResultsParams): string {
  const key = getInitialSearchResultsTabKey(tab)
  const label = intl.formatMessage(key === 'all' ? messages.tabs.all : pagedTabs[key].tabTitle)
  return isSearchResultsQueryMode(mode, query)
    ? intl.formatMessage(messages.resultsInTab, getSearchResultsTitleValues(query, label))
    : intl.formatMessage(rootTabMessages.search)
}

/** The header options of the search results screen, titled after the query or category. */
export function getSearchResultsOptions(
  intl: IntlObject,
  newUI: boolean,
  params: ResultsParams,
  goBack: () => void,
): NativeStackNavigationOptions {
  // Without a `header` here, the one from the stack's options stays in place.
  if (!newUI) return { title: getClassicTitle(intl, params) }
  const title = intl.formatMessage(pagedTabs[getSearchResultsCategoryTabKey(params.tab)].tabTitle)
  return {
    title,
    // `back` is undefined when no screen lies below, as after opening the results directly;
    // `onBack` is then undefined too.
    header: ({ back }) => <RootTabDetailHeader2026 title={title} onBack={back && goBack} />,
  }
}
