/*
 * Joins a list's filter state to its analytics. The filters go through `useFilterState`, which
 * gives back the current selection and the query input that `buildSearchFilter` makes from it. A
 * change passes through a wrapper that updates the state and then reports it, while clearing and
 * renewing are handed on without an event from this hook.
 */
import { useAnalytics } from '@/analytics/useAnalytics'
import { applyFilterChange } from '@/money-management/core/filters/filterChanges'
import type { FilterChange, ListFilter } from '@/money-management/core/filters/ListFilter'
import { useFilterState } from '@/money-management/core/filters/useFilterState'
import { type IntlObject, useIntl } from '@wisp/intl'
import { buildSearchFilter, type FilterInputs } from '@/money-management/core/filters/buildSearchFilter'
import { serializeFiltersForAnalytics } from './serializeFiltersForAnalytics'

export type ListFiltersOptions<Input> = {
  /** Creates the filters with nothing selected. */
  createFilters: (intl: IntlObject) => ListFilter[]
  inputs: FilterInputs<Input>
  /** Without it no event is sent. */
  analytics?: { screen: string; serialize?: (filters: readonly ListFilter[]) => string }
}

/** Holds a list's filter state and the query input (`searchFilter`) built from it. */
export function useListFilters<Input extends object>({
  createFilters,
  inputs,
  analytics,
}: ListFiltersOptions<Input>) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { filters, input, handleFilterChange, handleClearFilters, renewInput } = useFilterState(
    createFilters(intl),
    (selected, now) => buildSearchFilter(selected, inputs, now),
  )

  // `more` is spread last, so a key in it replaces `screen` or `filters`. The tracking call is not
  // awaited, so it doesn't hold up the handler.
  const report = (event: string, reported: readonly ListFilter[], more?: object) => {
    if (!analytics) return
    const { screen, serialize = serializeFiltersForAnalytics } = analytics
    void track(event, { screen, filters: serialize(reported), ...more })
  }
  return {
    filters,
    searchFilter: input,
    handleFilterChange: (change: FilterChange) => {
      handleFilterChange(change)
      // `filters` still holds this render's values after the call above, so the change is applied
      // once more to report the new selection.
      report('list_view.filters_update', applyFilterChange(filters, change))
    },
    handleClearFilters,
    renewInput,
    trackItemClick: (id: string, index: number) =>
      report('list_view.item_click', filters, { object_id: id, index }),
  }
}

/**
 * Derived from the hook, so the type follows when its result changes.
 */
export type ListFilters<Input extends object = object> = ReturnType<typeof useListFilters<Input>>
