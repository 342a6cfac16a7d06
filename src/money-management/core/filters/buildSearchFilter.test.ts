/*
 * Checks that a list's filters merge into one query input, and that a filter which the inputs
 * can't handle throws. The fixtures carry no selection, so each case spreads one in.
 */
import type { ListFilter } from '@/money-management/core/filters/ListFilter'
import { buildSearchFilter, type FilterInputs } from './buildSearchFilter'

const paid = { id: 'paid', label: 'Paid' }
const status = { id: 'status', label: '', type: 'single_choice', options: [paid] } as const
const overdue = { id: 'overdue', label: '', type: 'boolean' } as const
const inputs: FilterInputs<{ status: string; past_due: boolean }> = {
  status: { single_choice: (id) => ({ status: id }) },
  overdue: { boolean: () => ({ past_due: true }) },
}

test.each<[ListFilter[], object]>([
  [
    [
      { ...status, selectedOption: null },
      { ...overdue, isSelected: null },
    ],
    {},
  ],
  [
    [
      { ...status, selectedOption: paid },
      { ...overdue, isSelected: true },
    ],
    { status: 'paid', past_due: true },
  ],
])('only set filters reach the input (%#)', (filters, input) => {
  // Strict, because toEqual would let a key with an undefined value pass.
  expect(buildSearchFilter(filters, inputs)).toStrictEqual(input)
})

// 'status' has an entry, but only for single_choice, so a boolean filter with that id throws too.
test.each(['unknown', 'status'])('a filter without an entry for its id and type throws (%s)', (id) => {
  expect(() => buildSearchFilter([{ ...overdue, id, isSelected: null }], inputs)).toThrow(
    `Please handle all filter types. Unrecognized type: ${id}`,
  )
})
