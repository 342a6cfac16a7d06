/** The public API for filtered list screens. Shared money logic imports the modules directly. */
export {
  clearFilter,
  cloneFilter,
  emitFilterChange,
  withFilterChange,
} from '@/money-management/core/filters/filterChanges'
export { FilterBar } from './classic/FilterBar'
export { FilterBarProvider } from './classic/FilterBarProvider'
export { FilteredList } from './FilteredList'
export { useListFilters } from './useListFilters'
