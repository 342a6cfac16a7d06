/*
 * Tells whether a filter has a selection: for a multi-choice filter at least one option, for the
 * others anything but null.
 */
import type { FilterSelection } from './ListFilter'

export function isFilterSelected(filter: FilterSelection): boolean {
  switch (filter.type) {
    case 'single_choice':
      return filter.selectedOption !== null
    case 'multi_choice':
      return filter.selectedOptions.length > 0
    case 'boolean':
      return filter.isSelected !== null
    case 'date_filter':
      return filter.selectedValue !== null
    default:
      return false
  }
}
