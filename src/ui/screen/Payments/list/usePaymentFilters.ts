import { useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { applyFilterChange } from '@/money-management/core/filters/filterChanges'
import type { FilterChange, ListFilter } from '@/money-management/core/filters/ListFilter'
import { useIntl } from '@wisp/intl'
import { createPaymentFilters } from './createPaymentFilters'
import { getSearchFilter } from './getSearchFilter'
import { serializeFiltersForAnalytics } from './serializeFiltersForAnalytics'

const withSearchFilter = (filters: ListFilter[]) => ({ filters, searchFilter: getSearchFilter(filters) })

/** The filters of one screen, and what the server is asked for with them. */
export function usePaymentFilters() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const [state, setState] = useState(() => withSearchFilter(createPaymentFilters(intl)))

  const handleFilterChange = (change: FilterChange) => {
    const filters = applyFilterChange(state.filters, change)
    setState(withSearchFilter(filters))
    void track('list_view.filters_update', {
      screen: 'payment_list',
      filters: serializeFiltersForAnalytics(filters),
    })
  }
  const handleClearFilters = () => setState(withSearchFilter(createPaymentFilters(intl)))
  return { ...state, handleFilterChange, handleClearFilters }
}
