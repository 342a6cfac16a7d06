import type { ListFilter } from '@/money-management/core/filters/ListFilter'

/** Which filters are set, as one text: {"status":["failed"],"created":"is_in_the_last"}. */
export const serializeFiltersForAnalytics = (filters: readonly ListFilter[]): string =>
  JSON.stringify(Object.fromEntries(filters.map((filter) => [filter.id, describe(filter)])))

/** What isn't set stays out of the text. */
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
