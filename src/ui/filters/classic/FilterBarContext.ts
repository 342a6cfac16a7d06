/*
 * Carries the filters and the actions on them from the provider down to the bar.
 */
import { createContext, useContext } from 'react'
import type { ListFilter } from '@/money-management/core/filters/ListFilter'

export type FilterBarContextValue = {
  /** Opens the filter's sheet; a boolean filter is toggled at once instead. */
  showSheet: (filter: ListFilter) => void
  hideSheet: () => void
  filters: readonly ListFilter[]
  clearFilters: () => void
}

/**
 * The null default is what lets useFilterBar tell a missing provider from a real value.
 */
export const FilterBarContext = createContext<FilterBarContextValue | null>(null)

export function useFilterBar(): FilterBarContextValue {
  const filterBar = useContext(FilterBarContext)
  if (!filterBar) throw new Error('useFilterBar must be used within a FilterBarProvider')
  return filterBar
}
