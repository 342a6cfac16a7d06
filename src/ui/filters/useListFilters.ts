import { useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { applyFilterChange } from '@/money-management/core/filters/filterChanges'
import type { FilterChange, ListFilter } from '@/money-management/core/filters/ListFilter'
import { type IntlObject, useIntl } from '@wisp/intl'
import { buildSearchFilter, type FilterInputs } from './buildSearchFilter'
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
  // Built once per change, not per render: "in the last hour" depends on the time, and a new input would refetch.
  const withInput = (filters: ListFilter[]) => ({ filters, searchFilter: buildSearchFilter(filters, inputs) })
  const [state, setState] = useState(() => withInput(createFilters(intl)))

  const report = (event: string, filters: readonly ListFilter[], more?: object) => {
    if (!analytics) return
    const { screen, serialize = serializeFiltersForAnalytics } = analytics
    void track(event, { screen, filters: serialize(filters), ...more })
  }
  return {
    ...state,
    handleFilterChange: (change: FilterChange) => {
      const filters = applyFilterChange(state.filters, change)
      setState(withInput(filters))
      report('list_view.filters_update', filters)
    },
    handleClearFilters: () => setState(withInput(createFilters(intl))),
    trackItemClick: (id: string, index: number) =>
      report('list_view.item_click', state.filters, { object_id: id, index }),
  }
}

export type ListFilters<Input extends object = object> = ReturnType<typeof useListFilters<Input>>
