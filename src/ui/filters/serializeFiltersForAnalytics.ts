import type { ListFilter } from '@/money-management/core/filters/ListFilter'

/** The set filters as a JSON string: {"status":["failed"],"created":"is_in_the_last"}. */
export const serializeFiltersForAnalytics = (filters: readonly ListFilter[]): string =>
  JSON.stringify(Object.fromEntries(filters.map((filter) => [filter.id, describe(filter)])))

/** Returns undefined for an unset filter, which `JSON.stringify` omits. */
function describe(filter: ListFilter): string | string[] | undefined {
  switch (filter.type) {
    case 'single_choice':
      return filter.selectedOption?.id
    case 'multi_choice':
      return filter.selectedOptions.length > 0 ? filter.selectedOptions.map(({ id }) => id) : undefined
    case 'boolean':
      return filter.isSelected ? 'true' : undefined
    default:
      return filter.selectedValue?.mode
  }
}
