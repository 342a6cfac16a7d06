import {
  dateFilterValueToTimestampRange,
  type TimestampRange,
} from '@/money-management/core/filters/dateFilterValueToTimestampRange'
import type { ListFilter } from '@/money-management/core/filters/ListFilter'

export type PaymentSearchFilter = { status?: string[]; created?: TimestampRange }

/** What the server is asked for. "In the last week" ends now: ask once for each change, not for each request. */
export function getSearchFilter(filters: readonly ListFilter[]): PaymentSearchFilter {
  const result: PaymentSearchFilter = {}
  for (const filter of filters) {
    if (filter.id === 'status' && filter.type === 'multi_choice') {
      if (filter.selectedOptions.length > 0) result.status = filter.selectedOptions.map(({ id }) => id)
    } else if (filter.id === 'created' && filter.type === 'date_filter') {
      if (filter.selectedValue) result.created = dateFilterValueToTimestampRange(filter.selectedValue)
    } else {
      throw new Error(`Please handle all filter types. Unrecognized type: ${filter.id}`)
    }
  }
  return result
}
