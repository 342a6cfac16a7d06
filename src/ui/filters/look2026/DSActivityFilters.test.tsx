/*
 * Presses the pills and the sheet's controls as a user would, on fake timers, and checks the
 * values that reach the parent. The tests in `describe.each` run once for each sheet
 * implementation, and the date test uses the classic one. `settle` stands between a press and the
 * checks that depend on the sheet having opened or closed.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { useDSNativeBottomSheet } from '@/session/access/useNewUI'
import { openDatePicker } from '../date/openDatePicker'
import { press, renderFilters, settle } from '../testFilters'
import { DSActivityFilters } from './DSActivityFilters'

jest.mock('../date/openDatePicker', () => ({ openDatePicker: jest.fn() }))
jest.mock('@/session/access/useNewUI', () => ({
  ...jest.requireActual('@/session/access/useNewUI'),
  useDSNativeBottomSheet: jest.fn(),
}))
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))

// The date labels expected below, such as "Mar 3" for the start date, depend on this fixed current
// time.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-10T12:00:00Z') }))
afterEach(() => jest.useRealTimers())

const renderPills = () => renderFilters((owner) => <DSActivityFilters {...owner} />)

describe.each([
  ['classic', false],
  ['native', true],
])('in the %s sheet', (_, isNative) => {
  beforeEach(() => jest.mocked(useDSNativeBottomSheet).mockReturnValue(isNative))

  test('a selection takes effect when applied, and the clear button clears it at once', async () => {
    const values = renderPills()
    press('button', 'Status')
    await settle()
    press('checkbox', 'Failed')
    press('checkbox', 'Paid')
    press('button', 'Close')
    await settle()
    expect(screen.queryByText('Filter by status')).toBeNull()
    // Closing without Apply drops the edited copy, so nothing is emitted and the reopened sheet
    // shows "Failed" unchecked again.
    expect(values).toEqual([])

    press('button', 'Status')
    await settle()
    expect(screen.getByRole('checkbox', { name: 'Failed' })).not.toBeChecked()
    press('checkbox', 'Failed')
    press('checkbox', 'Paid')
    press('button', 'Apply')
    await settle()
    press('button', 'Status: Failed and 1 more')
    await settle()
    press('button', 'Apply')
    await settle()
    // The second Apply came without an edit and still emits, with a value equal to the first.
    expect(values).toEqual([expect.any(Array), values[0]])

    press('button', 'Clear Status filter')
    expect(values[2]).toEqual([])
    expect(screen.queryByText('Filter by status')).toBeNull()
  })

  test('a sheet reopened while closing stays open', async () => {
    const values = renderPills()
    press('button', 'Type')
    await settle()
    press('radio', 'Bank')
    press('button', 'Apply')
    // There is no `settle` after Apply, so this press arrives while the sheet is still closing.
    press('button', 'Type: Bank')
    await settle()
    await settle()
    expect(screen.getByRole('radio', { name: 'Bank' })).toBeChecked()
    press('radio', 'All')
    press('button', 'Apply')
    expect(values[1]).toBeNull()
  })
})

test('the full date value is emitted, whichever field was edited last', async () => {
  jest.mocked(useDSNativeBottomSheet).mockReturnValue(false)
  const values = renderPills()
  const choose = async (menu: string, item: string) => {
    press('button', menu)
    await settle()
    fireEvent.press(screen.getByRole('menuitem', { name: item }))
    await settle()
  }
  press('button', 'Created')
  await choose('At any time', 'Is in the last')
  fireEvent.changeText(screen.getByLabelText('Amount'), '1')
  press('button', 'Apply')
  await settle()

  press('button', 'Created: In the last 1 day')
  await choose('Is in the last', 'Is between')
  // Without a zone suffix the string is read as local time, just as the picker returns days in the
  // device's zone.
  jest.mocked(openDatePicker).mockResolvedValueOnce(new Date('2026-03-05T12:00:00'))
  press('button', 'Start date, Mar 3')
  await settle()
  press('button', 'Apply')
  await settle()
  // Only the start date was edited after the mode changed, yet the label has both ends.
  expect(screen.getByText('Created: 3/5/2026-Today')).toBeOnTheScreen()
  expect(values).toMatchObject([{ mode: 'is_in_the_last', amount: 1 }, { mode: 'is_between' }])
})
