/*
 * Checks that useFilterState keeps changes made to different filters before the next render. The
 * input is simply the selected ids of each filter.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { ListFilter } from './ListFilter'
import { useFilterState } from './useFilterState'

const choices = { type: 'multi_choice', label: '', options: [], selectedOptions: [] } as const
const filters: ListFilter[] = [
  { ...choices, id: 'status' },
  { ...choices, id: 'type' },
]
const getIds = (selected: readonly ListFilter[]) =>
  selected.map((filter) => (filter.type === 'multi_choice' ? filter.selectedOptions.map(({ id }) => id) : []))

test('two changes at once both land', () => {
  const { result } = renderHook(() => useFilterState(filters, getIds))
  act(() => {
    // Both calls use the handler of the same render. If it merged into that render's changes
    // rather than the state held by then, the second would erase the first.
    const { handleFilterChange } = result.current
    for (const filter of filters) {
      if (filter.type !== 'multi_choice') continue
      handleFilterChange({ type: filter.type, filter, value: [{ id: filter.id, label: '' }] })
    }
  })
  expect(result.current.input).toEqual([['status'], ['type']])
})
