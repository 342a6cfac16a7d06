/*
 * Presses the choice controls by their accessibility role and checks what reaches the callback.
 * One mock, `report`, records the calls and is cleared before each test, so an expected list is
 * the complete record of what that test caused. The later tests check how rows and lone controls
 * are announced, and which keys a segmented control reports.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { ThemeProvider } from '../theme/ThemeProvider'
import { DSCheckbox } from './DSCheckbox'
import { DSCheckboxCell } from './DSCheckboxCell'
import { DSChip } from './DSChip'
import { DSRadio } from './DSRadio'
import { DSRadioCell } from './DSRadioCell'
import { DSSegmentedControl } from './DSSegmentedControl'
import { DSSwitch } from './DSSwitch'
import { DSSwitchCell } from './DSSwitchCell'
import { DSToggleCard } from './DSToggleCard'

const report = jest.fn()
/**
 * Gives callbacks that take no value something to record, so the table can compare them like the
 * others.
 */
const press = () => report('pressed')
beforeEach(() => report.mockClear())

const off = { disabled: true }

// Each case has a name, the control to render and the values it should report on one press. An
// empty list means that the callback must not run.
test.each<[string, () => ReactElement, unknown[]]>([
  ['a selected checkbox asks to be cleared', () => <DSCheckbox selected onValueChange={report} />, [false]],
  ['a checkbox row likewise', () => <DSCheckboxCell label="Row" selected onValueChange={report} />, [false]],
  ['a switch asks for the other side', () => <DSSwitch value={false} onValueChange={report} />, [true]],
  ['a switch row likewise', () => <DSSwitchCell label="Row" value onValueChange={report} />, [false]],
  ['a selected radio reports again', () => <DSRadio selected onPress={press} />, ['pressed']],
  ['a selected radio row likewise', () => <DSRadioCell label="Row" selected onPress={press} />, ['pressed']],
  ['a card reports', () => <DSToggleCard onPress={press} />, ['pressed']],
  ['a chip reports', () => <DSChip label="Chip" active onPress={press} />, ['pressed']],
  ['a disabled checkbox', () => <DSCheckbox {...off} onValueChange={report} />, []],
  ['a disabled checkbox row', () => <DSCheckboxCell {...off} label="Row" onValueChange={report} />, []],
  ['a disabled switch', () => <DSSwitch {...off} value onValueChange={report} />, []],
  ['a disabled switch row', () => <DSSwitchCell {...off} label="Row" value onValueChange={report} />, []],
  ['a disabled radio', () => <DSRadio {...off} onPress={press} />, []],
  ['a disabled radio row', () => <DSRadioCell {...off} label="Row" onPress={press} />, []],
  ['a disabled card', () => <DSToggleCard {...off} onPress={press} />, []],
  ['a loading chip', () => <DSChip label="Chip" loading onPress={press} />, []],
])('%s', (_, control, reported) => {
  render(control(), { wrapper: ThemeProvider })
  // The pattern covers the roles of all the controls in the table. getByRole throws unless exactly
  // one element matches, so a row whose inner mark had a role of its own would fail here too.
  fireEvent.press(screen.getByRole(/checkbox|switch|radio|button/ as never))
  // Each value stands for one call with one argument: [false] is compared as [[false]].
  expect(report.mock.calls).toEqual(reported.map((value) => [value]))
})

test('a row is one control: its mark is not a second one', () => {
  render(<DSCheckboxCell label="Email" description="Daily" selected onValueChange={report} />, {
    wrapper: ThemeProvider,
  })
  // The row draws a mark as well, and a mark exposed as a checkbox would make this two.
  expect(screen.getAllByRole('checkbox')).toHaveLength(1)
  expect(screen.getByRole('checkbox', { name: 'Email', checked: true })).toBeOnTheScreen()
})

test('a control without a callback is announced disabled, a row without one is not', () => {
  render(
    <>
      <DSCheckbox accessibilityLabel="Alone" />
      <DSCheckboxCell label="In a row" />
    </>,
    { wrapper: ThemeProvider },
  )
  expect(screen.getByRole('checkbox', { name: 'Alone', disabled: true })).toBeOnTheScreen()
  expect(screen.getByRole('checkbox', { name: 'In a row', disabled: false })).toBeOnTheScreen()
})

test('a segmented control reports each tap, also on the selected segment', () => {
  const options = [
    { key: 'all', label: 'All' },
    { key: 'open', label: 'Open' },
  ]
  render(<DSSegmentedControl options={options} selectedKey="all" onSelect={report} />, {
    wrapper: ThemeProvider,
  })
  expect(screen.getByRole('tab', { selected: true, name: 'All' })).toBeOnTheScreen()
  fireEvent.press(screen.getByText('All'))
  fireEvent.press(screen.getByText('Open'))
  // `selectedKey` stays "all" throughout, as nothing here passes a new one. The calls carry the
  // keys, not the labels.
  expect(report.mock.calls).toEqual([['all'], ['open']])
})
