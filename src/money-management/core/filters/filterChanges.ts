import type { FilterChange, ListFilter } from './ListFilter'

/** Reports all that the filter holds as a change: this is how an edited copy reaches the list's owner. */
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

/** The copy being edited after one more edit. A change of another kind, or of a switch, leaves the very record. */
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

/** The next filters of a list's owner. */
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
