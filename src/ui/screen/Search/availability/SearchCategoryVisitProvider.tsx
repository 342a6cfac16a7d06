/*
 * Turns the availability snapshot into the list of tabs to show, and holds it in state under a key
 * made of the switch, the scope and the focus. The snapshot is not part of the key, so one that
 * arrives during a visit waits for the next.
 */
import { useIsFocused } from 'expo-router'
import { createContext, type ReactNode, use, useState } from 'react'
import type { PagedTabKey } from '../searchObjects'
import { getVisibleSearchCategoryTabKeys } from './searchAvailability'
import { useSearchCategoryAvailability } from './SearchCategoryAvailabilityProvider'

type Visit = { enabled: boolean; visibleTabKeys: readonly PagedTabKey[] | null }

export const SearchCategoryVisitContext = createContext<Visit>({ enabled: false, visibleTabKeys: null })

export const useSearchCategoryVisit = () => use(SearchCategoryVisitContext)

/** Fixes the categories for as long as the search tab is focused, so that no tile or tab moves under a finger. */
export function SearchCategoryVisitProvider({ children }: { children?: ReactNode }) {
  const { enabled, scopeKey, snapshot } = useSearchCategoryAvailability()
  const isFocused = useIsFocused()
  const key = [enabled, scopeKey, isFocused].join(':')
  const begin = () => ({
    key,
    enabled,
    visibleTabKeys:
      enabled && isFocused ? getVisibleSearchCategoryTabKeys(snapshot?.availableOptionalTabs) : null,
  })
  const [visit, setVisit] = useState(begin)
  // Set during render, so the children are not rendered with the list of the previous key. Losing
  // focus resets the list to null.
  if (visit.key !== key) setVisit(begin())
  return <SearchCategoryVisitContext value={visit}>{children}</SearchCategoryVisitContext>
}
