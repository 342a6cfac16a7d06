/*
 * Keeps the applied filter selections of each tab in React state, and the edit in progress in a
 * ref beside them. An edit begins with `beginPendingFilter`, is changed by the setters, and ends
 * when it is applied, cleared or discarded. Applying or clearing writes to the state, which gives
 * the hook's result a new identity and so lets the query string and the pills follow.
 */
import { useMemo, useRef, useState } from 'react'
import type { DateFilterValue } from '@/money-management/core/filters/DateFilterValue'
import { useIntl } from '@wisp/intl'
import { searchCategoryTabKeys } from '../pagedTabs'
import type { SearchTabKey } from '../searchObjects'
import { buildFilterQueryString } from './queryTerms'
import {
  emptySelections,
  getFiltersForTab,
  type SearchFilterDefinition,
  type SearchFilterOption,
  type SearchFilterSelections,
} from './searchFilters'

/** Names one opening of the sheet. Compared by identity. */
export type FilterSessionId = { value: number }

/**
 * Both selections start as the same object and edits replace only `nextSelections`, so the
 * difference between them is what the user changed.
 */
export type PendingSearchFilter = {
  tabKey: SearchTabKey
  filterId: string
  previousSelections: SearchFilterSelections
  nextSelections: SearchFilterSelections
  sessionId: FilterSessionId
}

export type SearchFilters = ReturnType<typeof useSearchFilters>

// Shared, because requests are memoized by the identity of both.
const noSelections = emptySelections()
const noFilters: readonly SearchFilterDefinition[] = []

/**
 * The rest pattern in the parameter copies the map, so `delete` never touches the stored
 * selections. A key that is absent is no error.
 */
const without = <Value>({ ...map }: Record<string, Value>, key: string) => {
  delete map[key]
  return map
}

/** Every tab's filter selections, and the one edit that the sheet holds until it is applied. */
export function useSearchFilters() {
  const intl = useIntl()
  const [stored, setStored] = useState<Partial<Record<SearchTabKey, SearchFilterSelections>>>({})
  // Not state: editing in the sheet must not re-render the lists.
  const pending = useRef<PendingSearchFilter | null>(null)
  const sessionCount = useRef(0)
  const definitions = useMemo(
    () =>
      new Map<string, SearchFilterDefinition[]>(
        searchCategoryTabKeys.map((key) => [key, getFiltersForTab(key, intl)]),
      ),
    [intl],
  )

  return useMemo(() => {
    const getFilters = (tabKey: SearchTabKey) => definitions.get(tabKey) ?? noFilters
    const getSelections = (tabKey: SearchTabKey) => stored[tabKey] ?? noSelections

    const edit = (
      kind: keyof SearchFilterSelections,
      filterId: string,
      value: unknown,
      sessionId: FilterSessionId,
    ) => {
      const open = pending.current
      // Drops a change that arrives late. If the same filter is closed and opened again, the id
      // still matches but the session object does not, so the earlier opening cannot write into
      // the new edit.
      if (open?.filterId !== filterId || open.sessionId !== sessionId) return
      const { nextSelections: next } = open
      pending.current = { ...open, nextSelections: { ...next, [kind]: { ...next[kind], [filterId]: value } } }
    }

    // Ends the edit and stores its result under the tab where it began, whichever tab is shown by
    // now. Without an open edit it returns null and stores nothing, so a second call is harmless.
    const finish = (getNext: (open: PendingSearchFilter) => SearchFilterSelections) => {
      const open = pending.current
      if (!open) return null
      const nextSelections = getNext(open)
      pending.current = null
      setStored((tabs) => ({ ...tabs, [open.tabKey]: nextSelections }))
      return { ...open, nextSelections }
    }

    return {
      getFilters,
      getSelections,
      getFilterQueryString: (tabKey: SearchTabKey) =>
        buildFilterQueryString(getFilters(tabKey), getSelections(tabKey)),
      beginPendingFilter: (tabKey: SearchTabKey, filterId: string): FilterSessionId => {
        const selections = getSelections(tabKey)
        const sessionId = { value: sessionCount.current }
        sessionCount.current += 1
        pending.current = {
          tabKey,
          filterId,
          previousSelections: selections,
          nextSelections: selections,
          sessionId,
        }
        return sessionId
      },
      setPendingMultiChoice: (
        filterId: string,
        options: readonly SearchFilterOption[],
        sessionId: FilterSessionId,
      ) => edit('multiChoice', filterId, options, sessionId),
      setPendingSingleChoice: (
        filterId: string,
        option: SearchFilterOption | null,
        sessionId: FilterSessionId,
      ) => edit('singleChoice', filterId, option, sessionId),
      setPendingDateFilter: (filterId: string, value: DateFilterValue | null, sessionId: FilterSessionId) =>
        edit('dateFilter', filterId, value, sessionId),
      applyPendingFilter: () => finish(({ nextSelections }) => nextSelections),
      // Starts from the selections before the edit: with `status` and `created` applied, clearing
      // `status` keeps `created` and drops unapplied ticks.
      clearPendingFilter: () =>
        finish(({ filterId, previousSelections: { multiChoice, singleChoice, dateFilter } }) => ({
          multiChoice: without(multiChoice, filterId),
          singleChoice: without(singleChoice, filterId),
          dateFilter: without(dateFilter, filterId),
        })),
      discardPendingFilter: () => {
        pending.current = null
      },
      // Compares by content, and is false without an open edit. Ask before applying, clearing or
      // discarding, since each of them empties `pending`.
      hasPendingFilterChanges: () =>
        JSON.stringify(pending.current?.previousSelections) !==
        JSON.stringify(pending.current?.nextSelections),
    }
  }, [definitions, stored])
}
