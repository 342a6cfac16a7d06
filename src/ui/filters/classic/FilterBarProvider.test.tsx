/*
 * Exercises the filter bar together with its provider, from pressing a chip to the values that
 * reach the owner of the filters. The clock is fixed, because date labels such as "Today" depend
 * on it. Sheets close over time, so the tests call settle before they check what is left on
 * screen.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native'
import type { ListFilter } from '@/money-management/core/filters/ListFilter'
import { openDatePicker } from '../date/openDatePicker'
import { press, renderFilters, settle } from '../testFilters'
import { FilterBar } from './FilterBar'
import { useFilterBar } from './FilterBarContext'
import { FilterBarProvider } from './FilterBarProvider'

// The picker is replaced by a mock, so each test decides which day it resolves to.
jest.mock('../date/openDatePicker', () => ({ openDatePicker: jest.fn() }))

const overdue: ListFilter = { id: 'overdue', type: 'boolean', label: 'Overdue', isSelected: null }

const renderBar = (...more: ListFilter[]) =>
  renderFilters(
    (owner) => (
      <FilterBarProvider {...owner}>
        <FilterBar />
      </FilterBarProvider>
    ),
    [overdue, ...more],
  )

// Noon UTC keeps the date at 10 March in Madrid as well, where it is 13:00.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-10T12:00:00Z') }))
afterEach(() => jest.useRealTimers())

test('choices are applied in the order of picking, and all of them can be cleared', async () => {
  const values = renderBar()
  expect(screen.queryByText('Clear filters')).toBeNull()
  press('button', 'Status')
  // The second tap on Paid removes it: Failed; Failed, Paid; Failed, Paid, Open; Failed, Open.
  for (const name of ['Failed', 'Paid', 'Open', 'Paid']) press('checkbox', name)
  // Taps stay pending in the sheet; nothing is emitted before Apply.
  expect(values).toEqual([])
  press('button', 'Apply')
  expect(values).toEqual([
    [expect.objectContaining({ id: 'Failed' }), expect.objectContaining({ id: 'Open' })],
  ])
  await settle()
  expect(screen.queryByText('Filter by status')).toBeNull()
  fireEvent.press(screen.getByText('Clear filters'))
  // The chip is back to its bare name, with no option after it.
  expect(screen.getByRole('button', { name: 'Status' })).toBeOnTheScreen()
})

test('applying an untouched sheet changes nothing, and clearing emits an empty selection', async () => {
  const values = renderBar()
  press('button', 'Type')
  press('radio', 'Bank')
  press('button', 'Apply')
  await settle()
  press('button', 'Type: Bank')
  press('button', 'Apply')
  // Still one value, from the first Apply: without a tap there is no pending choice to emit.
  expect(values).toHaveLength(1)
  // Reopened while still closing, the sheet starts with the current selection and stays open.
  press('button', 'Type: Bank')
  await settle()
  expect(screen.getByRole('radio', { name: 'Bank' })).toBeChecked()
  press('button', 'Clear')
  expect(values[1]).toBeNull()
})

test('a boolean filter toggles at once, and off is null', () => {
  const values = renderBar()
  press('button', 'Overdue')
  // This gives null only if the first change has come back in the filter's isSelected.
  press('button', 'Overdue')
  expect(values).toEqual([true, null])
})

test('a range can be applied once it is in order, and "any time" is null', async () => {
  const values = renderBar()
  const pick = async (name: string, day: string) => {
    // Without a zone suffix the string is parsed as local time. The value serves one press, so
    // each pick needs its own.
    jest.mocked(openDatePicker).mockResolvedValueOnce(new Date(`2026-03-${day}T12:00:00`))
    press('button', name)
    await settle()
  }
  const apply = () => screen.getByRole('button', { name: 'Apply' })
  press('button', 'Created')
  // A filter without a value starts at "any time", which needs no date.
  expect(apply()).toBeEnabled()
  press('radio', 'Is between')
  expect(apply()).toBeDisabled()
  await pick('Start date', '07')
  await pick('End date', '05')
  expect(screen.getByText('Start date must be before end date')).toBeOnTheScreen()
  expect(apply()).toBeDisabled()
  // The button's name now contains the picked day. Moving the end from 5 to 9 March puts it after
  // the start on the 7th.
  await pick('End date, Mar 5', '09')
  press('button', 'Apply')
  await settle()
  expect(values).toMatchObject([{ mode: 'is_between', timeZone: 'Europe/Madrid' }])
  // With the clock at 10 March, the 9th reads "Yesterday", while the 7th is written out.
  press('button', 'Created: 3/7/2026-Yesterday')
  press('radio', 'At any time')
  press('button', 'Apply')
  expect(values[1]).toBeNull()
})

test('useFilterBar throws without its provider', () => {
  // React logs errors thrown while rendering; this keeps the expected one out of the test output.
  jest.spyOn(console, 'error').mockImplementation()
  expect(() => renderHook(useFilterBar)).toThrow('useFilterBar must be used within a FilterBarProvider')
})

test('a day that was chosen as "Today" reads "Yesterday" the next morning', () => {
  const timeZone = 'Europe/Madrid'
  const selectedValue = { mode: 'is_equal_to', date: new Date(), timeZone } as const
  renderBar({ id: 'due', type: 'date_filter', label: 'Due', selectedValue })
  expect(screen.getByText('Due: Today')).toBeOnTheScreen()
  // Moving the system time by 24 hours fires no timers. The minute advanced afterwards lets the
  // chip notice the new day.
  jest.setSystemTime(Date.now() + 86_400_000)
  act(() => jest.advanceTimersByTime(60_000))
  expect(screen.getByText('Due: Yesterday')).toBeOnTheScreen()
})
