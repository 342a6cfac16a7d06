/*
 * Test helpers that mount a filter look under a stateful parent and operate it by role and name.
 * The parent applies each change to its own state, so the look is drawn again with the new
 * selection, and the raw values are kept for assertions. `settle` moves Jest's clock, so the test
 * must have fake timers on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { TestPhone } from '@/design-system/testing'
import { applyFilterChange } from '@/money-management/core/filters/filterChanges'
import type { FilterChange, ListFilter } from '@/money-management/core/filters/ListFilter'

/**
 * The id equals the label, so a test can press "Paid" and expect the value "Paid".
 */
const toOptions = (...ids: string[]) => ids.map((id) => ({ id, label: id }))

const initialFilters: readonly ListFilter[] = [
  {
    id: 'status',
    type: 'multi_choice',
    label: 'Status',
    title: 'Filter by status',
    options: toOptions('Paid', 'Open', 'Failed'),
    selectedOptions: [],
  },
  {
    id: 'type',
    type: 'single_choice',
    label: 'Type',
    options: toOptions('Card', 'Bank'),
    selectedOption: null,
  },
  { id: 'created', type: 'date_filter', label: 'Created', selectedValue: null },
]

type Look = (props: {
  filters: readonly ListFilter[]
  onFilterChange: (change: FilterChange) => void
  onClearFilters: () => void
}) => ReactNode

/**
 * For tests: renders a parent that holds one filter of each type, and returns the values of the changes it receives.
 */
export function renderFilters(draw: Look, more: readonly ListFilter[] = []) {
  // Returned while still empty and then filled in place, so a test reads it after its presses.
  const values: FilterChange['value'][] = []
  // Clearing returns to this same list, so a filter passed in `more` with a selection gets that
  // selection back.
  const all = [...initialFilters, ...more]
  function Owner() {
    const [filters, setFilters] = useState(all)
    return draw({
      filters,
      onFilterChange: (change) => {
        values.push(change.value)
        // The updater form applies each change to the latest filters, so two changes in one batch
        // both count.
        setFilters((held) => applyFilterChange(held, change))
      },
      onClearFilters: () => setFilters(all),
    })
  }
  // Reports a fixed frame at once, with x 0, y 100, width 50 and height 40. It is set before
  // rendering so that a measurement made on mount gets it too.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(0, 100, 50, 40))
  render(<Owner />, { wrapper: TestPhone })
  return values
}

export const press = (role: 'button' | 'radio' | 'checkbox', name: string) =>
  fireEvent.press(screen.getByRole(role, { name }))

/** Waits until a sheet has opened or closed. */
export const settle = () => act(async () => jest.advanceTimersByTime(1000))
