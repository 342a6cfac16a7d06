/*
 * Sends the analytics events about search results and changes of tab. Tabs, queries, counts and
 * object types are converted by the helpers of `analyticsValues` first, and `describeList`
 * supplies the fields that the result events share. No state is kept here, so calling twice sends
 * twice. A change of tab has two separate events with their own functions, and neither calls the
 * other.
 */
import type { Analytics } from '@/analytics/useAnalytics'
import type { SearchTabKey } from '../searchObjects'
import {
  searchQueryLengthBucket,
  searchResultCountBucket,
  searchResultTypeForObject,
  searchTabToAnalyticsFilter,
  sourceToLegacyUiComponent,
  type TabChangeSource,
  tabKeyToAnalyticsFilter,
  unique,
} from './analyticsValues'

export type SearchMode = 'query' | 'browse'

/**
 * Text made up of spaces alone counts as browsing, since it is trimmed first.
 */
export const getSearchMode = (text: string): SearchMode => (text.trim() ? 'query' : 'browse')

/** Which list an event is about. */
export type ListContext = { tab: string; surface: string; query?: string; activeFilterIds: readonly string[] }

/**
 * The query itself is not put in the event, only the bucket for its length.
 */
const describeList = ({ tab, surface, query }: Omit<ListContext, 'activeFilterIds'>) => ({
  tab: searchTabToAnalyticsFilter(tab),
  surface,
  query_length_bucket: searchQueryLengthBucket(query),
})

export function trackSearchResultsViewed(
  analytics: Analytics,
  fields: Omit<ListContext, 'activeFilterIds'> & { mode: SearchMode },
): void {
  void analytics.track('search.results.viewed', { mode: fields.mode, ...describeList(fields) })
}

type Completion = {
  mode: SearchMode
  resultCount: number
  latencyMs: number
  outcome: 'success' | 'empty' | 'error'
}

export function trackSearchResultsCompleted(analytics: Analytics, fields: ListContext & Completion): void {
  const { mode, resultCount, activeFilterIds, latencyMs, outcome } = fields
  // An error leaves out the count bucket, so a failed request cannot be read as one with no
  // results. Latency is rounded and never negative: 12.6 becomes 13, and -3 after a clock change
  // becomes 0.
  void analytics.track('search.results.completed', {
    mode,
    ...describeList(fields),
    ...(outcome !== 'error' && { result_count_bucket: searchResultCountBucket(resultCount) }),
    active_filter_ids: unique(activeFilterIds),
    latency_ms: Math.max(0, Math.round(latencyMs)),
    outcome,
  })
}

export function trackSearchResultTapped(
  analytics: Analytics,
  fields: ListContext & { resultType: string; position: number },
): void {
  // A negative position, such as the -1 of an index lookup without a match, is sent as 0.
  void analytics.track('search.result.tapped', {
    result_type: searchResultTypeForObject(fields.resultType),
    position: Math.max(0, fields.position),
    ...describeList(fields),
    active_filter_ids: unique(fields.activeFilterIds),
  })
}

/**
 * Longer stays are cut to two minutes: 300,000 ms is sent as 120,000.
 */
const maxDwellMs = 120_000

export function trackSearchTabChanged(
  analytics: Analytics,
  fields: { fromTab: string; toTab: string; source: TabChangeSource; dwellTimeMs: number },
): void {
  // The converted names are compared, not the tab keys, so two tabs that share an analytics name
  // count as no change.
  const [from, to] = [fields.fromTab, fields.toTab].map(searchTabToAnalyticsFilter)
  if (from === to) return
  void analytics.track('search.tab.changed', {
    from_tab: from,
    to_tab: to,
    source: fields.source,
    dwell_time_ms: Math.min(fields.dwellTimeMs, maxDwellMs),
  })
}

/** The older event for a change of tab. */
export function trackFilterClicked(analytics: Analytics, filter: string, source: TabChangeSource): void {
  void analytics.track('search.filter.clicked', {
    filter,
    from_ui_component: sourceToLegacyUiComponent(source),
  })
}

export function trackTabChange(
  routes: readonly { key: SearchTabKey }[],
  index: number,
  analytics: Analytics,
): void {
  // An index outside the routes gives undefined, and then nothing is sent.
  const route = routes[index]
  if (route) trackFilterClicked(analytics, tabKeyToAnalyticsFilter(route.key), 'header_tap')
}
