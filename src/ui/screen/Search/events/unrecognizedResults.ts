/*
 * Reports search hits of a type that has no row. The set of reported keys belongs to the module,
 * so all lists share it, and it is emptied when the session changes.
 */
import { useEffect } from 'react'
import type { Analytics } from '@/analytics/useAnalytics'
import { onSessionChange } from '@/session/provider/sessionResets'
import { RECOGNIZED_SEARCH_TYPENAMES } from '../rows/FilteredSearchResult'

type Results = readonly { __typename: string; object: string | null; id: string }[] | undefined

const reported = new Set<string>()

export const clearTrackedResults = (): void => reported.clear()

onSessionChange(clearTrackedResults)

/** Reports each hit without a row of its own once, however many lists show it. */
export function trackUnrecognizedSearchResults(results: Results, analytics: Analytics): void {
  for (const { __typename, object, id } of results ?? []) {
    // The object type is part of the key, so equal ids of two types are reported separately.
    const key = `${object}:${id}`
    if (RECOGNIZED_SEARCH_TYPENAMES.includes(__typename) || reported.has(key)) continue
    // Added before the next hit is looked at, so a duplicate within the same results is skipped
    // too.
    reported.add(key)
    void analytics.track('search.unrecognized_result', { object })
  }
}

export function useTrackUnrecognizedSearchResults(results: Results, analytics: Analytics): void {
  useEffect(() => trackUnrecognizedSearchResults(results, analytics), [results, analytics])
}
