import type { FilterChange, ListFilter } from './ListFilter'

/** Emits the filter's whole selection as a change. Used to commit an edited copy to the list's owner. */
export function emitFilterChange(filter: ListFilter, onFilterChange: (change: FilterChange) => void): void {
  switch (filter.type) {
    case 'single_choice':
      return onFilterChange({ type: filter.type, filter, value: filter.selectedOption })
    case 'multi_choice':
      return onFilterChange({ type: filter.type, filter, value: filter.selectedOptions })
    case 'boolean':
      return onFilterChange({ type: filter.type, filter, value: filter.isSelected })
    default:
      return onFilterChange({ type: filter.type, filter, value: filter.selectedValue })
  }
}

export function cloneFilter(filter: ListFilter): ListFilter {
  if (filter.type !== 'multi_choice') return { ...filter }
  return { ...filter, selectedOptions: [...filter.selectedOptions] }
}

export function clearFilter(filter: ListFilter): ListFilter {
  switch (filter.type) {
    case 'single_choice':
      return { ...filter, selectedOption: null }
    case 'multi_choice':
      return { ...filter, selectedOptions: [] }
    case 'boolean':
      return { ...filter, isSelected: null }
    default:
      return { ...filter, selectedValue: null }
  }
}

/** Applies an edit to a draft copy. Returns the same object for a boolean filter or a change of another type. */
export function withFilterChange(filter: ListFilter, change: FilterChange): ListFilter {
  if (filter.type === 'single_choice' && change.type === filter.type) {
    return { ...filter, selectedOption: change.value }
  }
  if (filter.type === 'multi_choice' && change.type === filter.type) {
    return { ...filter, selectedOptions: change.value }
  }
  if (filter.type === 'date_filter' && change.type === filter.type) {
    return { ...filter, selectedValue: change.value }
  }
  return filter
}

/** Returns the filters with the change applied to the one with the matching id. */
export function applyFilterChange(filters: readonly ListFilter[], change: FilterChange): ListFilter[] {
  return filters.map((filter) => (filter.id === change.filter.id ? changedFilter(change) : filter))
}

function changedFilter(change: FilterChange): ListFilter {
  switch (change.type) {
    case 'single_choice':
      return { ...change.filter, selectedOption: change.value }
    case 'multi_choice':
      return { ...change.filter, selectedOptions: change.value }
    case 'boolean':
      return { ...change.filter, isSelected: change.value }
    default:
      return { ...change.filter, selectedValue: change.value }
  }
}
