/*
 * Drives the filter hook without a screen, under a fixed clock, and checks the search input and
 * the tracked events after each change.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { DateFilter, MultiChoiceFilter } from '@/money-management/core/filters/ListFilter'
import { usePaymentFilters } from './usePaymentFilters'

// An empty module stands in for the native date picker, which this test doesn't use.
jest.mock('@react-native-community/datetimepicker', () => ({}))

/**
 * Jest moves jest.mock calls above the other code and accepts outside variables in their factories
 * if the name starts with "mock".
 */
const mockTrack = jest.fn()
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }))

const tracked = () => mockTrack.mock.calls.map(([, { filters }]: [string, { filters: string }]) => filters)

test('filters are sent with the server’s values and tracked; clearing is not tracked', () => {
  jest.useFakeTimers({ now: 1_700_000_000_000 })
  const { result, rerender } = renderHook(usePaymentFilters)
  const [status, created] = result.current.filters as [MultiChoiceFilter, DateFilter]
  // Options are sorted by label, not by key: "lost" comes third because its label is "Dispute
  // lost".
  expect(status.options.map(({ label }) => label).slice(0, 3)).toEqual([
    'Blocked',
    'Canceled',
    'Dispute lost',
  ])
  expect(result.current.searchFilter).toEqual({})

  const pick = (label: string) => status.options.filter((option) => option.label === label)
  // The order of selection is kept in the input, and the label "Succeeded" is sent as
  // "successful".
  const chosen = [...pick('Refunded'), ...pick('Succeeded')]
  act(() => result.current.handleFilterChange({ type: 'multi_choice', filter: status, value: chosen }))
  const hour = { mode: 'is_in_the_last', amount: 1, unit: 'hours', timeZone: 'UTC' } as const
  act(() => result.current.handleFilterChange({ type: 'date_filter', filter: created, value: hour }))
  const since = (gte: number) => ({ status: ['refunded', 'successful'], created: { gte } })
  // One hour before the fixed clock, in seconds: 1_700_000_000 - 3_600 = 1_699_996_400.
  expect(result.current.searchFilter).toEqual(since(1_699_996_400))

  // The hour moves on with a refresh, not with a render, which would request the list again.
  jest.setSystemTime(1_800_000_000_000)
  rerender({})
  expect(result.current.searchFilter).toEqual(since(1_699_996_400))
  act(() => void result.current.renewInput())
  expect(result.current.searchFilter).toEqual(since(1_799_996_400))

  act(() => result.current.handleClearFilters())
  expect(result.current.searchFilter).toEqual({})
  // Two events for two changes. A date filter is tracked by its mode, not by its timestamps.
  expect(tracked()).toEqual([
    '{"status":["refunded","successful"]}',
    '{"status":["refunded","successful"],"created":"is_in_the_last"}',
  ])
  jest.useRealTimers()
})
