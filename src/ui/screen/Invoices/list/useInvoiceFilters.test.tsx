/*
 * Holds the clock still and checks that one and the same one-hour choice leaves the creation range
 * open at its end but closes the due date range at the present moment.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { DateFilter } from '@/money-management/core/filters/ListFilter'
import { useInvoiceFilters } from './useInvoiceFilters'

jest.mock('@react-native-community/datetimepicker', () => ({}))
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: jest.fn() }) }))

test('what was due in the last hour does not include what is due later', () => {
  jest.useFakeTimers({ now: 1_700_000_000_000 })
  const { result } = renderHook(useInvoiceFilters)
  const dates = result.current.filters.filter((filter): filter is DateFilter => filter.type === 'date_filter')
  const value = { mode: 'is_in_the_last', amount: 1, unit: 'hours', timeZone: 'UTC' } as const
  for (const filter of dates) {
    act(() => result.current.handleFilterChange({ type: 'date_filter', filter, value }))
  }
  // The fake clock counts milliseconds and the ranges seconds: 1,700,000,000 less 3,600 gives
  // 1,699,996,400.
  expect(result.current.searchFilter).toEqual({
    created: { gte: 1_699_996_400 },
    due_date: { gte: 1_699_996_400, lte: 1_700_000_000 },
  })
  jest.useRealTimers()
})
