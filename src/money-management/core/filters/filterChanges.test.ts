/*
 * Checks a filter's way through an edit: its selection is emitted as a change, and the change is
 * applied either to a list or to a single draft. There is one fixture for each filter type, each
 * with something selected.
 */
import {
  applyFilterChange,
  clearFilter,
  cloneFilter,
  emitFilterChange,
  withFilterChange,
} from './filterChanges'
import { isFilterSelected } from './isFilterSelected'
import type {
  BooleanFilter,
  DateFilter,
  FilterChange,
  ListFilter,
  MultiChoiceFilter,
  SingleChoiceFilter,
} from './ListFilter'

const card = { id: 'card', label: 'Card' }
const bank = { id: 'bank', label: 'Bank' }
const options = [card, bank]
const value = { mode: 'is_in_the_last', amount: 7, unit: 'days', timeZone: 'UTC' } as const

const single: SingleChoiceFilter = {
  id: 's',
  type: 'single_choice',
  label: 'S',
  options,
  selectedOption: card,
}
/**
 * Picked in the reverse order of `options`, so a selection sorted along the way would fail the
 * test.
 */
const multi: MultiChoiceFilter = {
  id: 'm',
  type: 'multi_choice',
  label: 'M',
  options,
  selectedOptions: [bank, card],
}
const overdue: BooleanFilter = { id: 'o', type: 'boolean', label: 'O', isSelected: true }
const created: DateFilter = { id: 'd', type: 'date_filter', label: 'D', selectedValue: value }

/**
 * Returns the change that the filter emits. If it emitted none, reading the first call would
 * throw.
 */
const changeOf = (filter: ListFilter) => {
  const onFilterChange = jest.fn<void, [FilterChange]>()
  emitFilterChange(filter, onFilterChange)
  return onFilterChange.mock.calls[0]![0]
}

test.each([
  [single, card, null],
  [multi, [bank, card], []],
  [overdue, true, null],
  [created, value, null],
])('$type: emits the full selection, and clearing empties it', (filter, chosen, nothing) => {
  expect(changeOf(filter)).toEqual({ type: filter.type, filter, value: chosen })
  expect(isFilterSelected(filter)).toBe(true)

  const cleared = clearFilter(filter)
  expect(changeOf(cleared).value).toEqual(nothing)
  expect(isFilterSelected(cleared)).toBe(false)
  // The full round trip: a cleared copy, emitted and applied to the list that still holds the
  // selection, gives the cleared filter.
  expect(applyFilterChange([filter], changeOf(cleared))).toEqual([cleared])
})

test('a change updates the filter with its id and keeps the identity of the others', () => {
  // Differs from `multi` in its id alone, so a match by type or content would change it too.
  const other: ListFilter = { ...multi, id: 'other' }
  const next = applyFilterChange([single, multi, other], {
    type: 'multi_choice',
    filter: multi,
    value: [card],
  })
  expect(next).toEqual([single, { ...multi, selectedOptions: [card] }, other])
  // toBe, since an equal copy would pass the check above.
  expect(next[2]).toBe(other)
})

test('a copy accepts only changes of its own type', () => {
  const copy = cloneFilter(multi)
  expect(copy).toEqual(multi)
  expect(withFilterChange(copy, { type: 'multi_choice', filter: multi, value: [] })).toEqual(
    clearFilter(multi),
  )
  expect(withFilterChange(copy, { type: 'single_choice', filter: single, value: null })).toBe(copy)
  // The type matches here, yet a boolean filter comes back as it was: withFilterChange has no case
  // for it.
  expect(withFilterChange(overdue, { type: 'boolean', filter: overdue, value: null })).toBe(overdue)
})
