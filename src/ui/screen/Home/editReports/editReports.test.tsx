/*
 * Drives the report editor through its accessible buttons and checks two results: the
 * includedCharts list in the preferences store, and the events passed to a mocked track function.
 * Each test calls open first, which fills the store and renders the editor, and then finds buttons
 * by their labels. The store lives as long as the file, so a test depends on open to replace the
 * list that the previous one left.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { type Account, store } from '@/charts/preferences/accountPreferencesStore'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { Enablement } from '@/session/access/Enablement'
import { useEnablements } from '@/session/access/enablements'
import { Features } from '@/session/access/Features'
import { EditReports2026 } from './EditReports2026'

jest.mock('@/analytics/useAnalytics')
jest.mock('@/session/access/enablements', () => ({ useEnablements: jest.fn() }))

const track = jest.fn()

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}
const Phone = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics}>
    <ThemeProvider>{children}</ThemeProvider>
  </SafeAreaProvider>
)

/**
 * The store is filled before the render, so the first render already has an account and its
 * reports. Fields not named here keep whatever value they had.
 */
function open(includedCharts: ChartTypeId[]) {
  store.set({ ...store.getState(), account: { token: 'acct_1' } as Account, includedCharts })
  render(<EditReports2026 visible onClose={jest.fn()} />, { wrapper: Phone })
}

/**
 * The async act lets the store write, and the tracking that waits for it, settle before the caller
 * goes on to its expectations.
 */
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })))
const included = () => store.getState().includedCharts

beforeEach(() => {
  // Silences the library's warning that there is no native scroll view to observe in Jest.
  jest.spyOn(console, 'warn').mockImplementation()
  // One mock serves the whole file, and several tests compare all its calls, so earlier calls must
  // go.
  track.mockClear()
  jest.mocked(useAnalytics).mockReturnValue({ track })
  // Everything but ChartArr is enabled. The reordering test relies on this to have
  // annual_recurring_revenue in the stored list but not on the screen.
  const features = Features.map((name) => [name, new Enablement(name === 'ChartArr' ? 'hidden' : 'enabled')])
  jest.mocked(useEnablements).mockReturnValue(Object.fromEntries(features))
})

test('reports are added at the end and removed, and each change is reported', async () => {
  open(['gross_volume', 'net_volume', 'dispute_count'])
  await press('Add New trials')
  expect(included()).toEqual(['gross_volume', 'net_volume', 'dispute_count', 'new_trial_count'])
  await press('Remove Gross volume')
  expect(included()).toEqual(['net_volume', 'dispute_count', 'new_trial_count'])
  // The added report is the last of 4, so its position is 3. A removal carries no position.
  expect(track.mock.calls).toEqual([
    [
      'chart_preferences.toggled.action',
      { chart: 'new_trials_line_chart', enabled: true, total_charts: 4, position: 3 },
    ],
    [
      'chart_preferences.toggled.action',
      { chart: 'gross_volume_line_chart', enabled: false, total_charts: 3 },
    ],
  ])
})

test('the last report cannot be removed', () => {
  open(['gross_volume'])
  expect(screen.queryByRole('button', { name: 'Remove Gross volume' })).toBeNull()
})

test('quick taps are counted in order, and a second tap on the same report does nothing', async () => {
  open(['gross_volume'])
  const [trials, mrr] = ['Add New trials', 'Add Monthly recurring revenue'].map((name) =>
    screen.getByRole('button', { name }),
  )
  // All three taps fall in one act, before the writes have been awaited. The repeated tap on
  // trials adds no event, which leaves totals of 2 and 3.
  await act(async () => [trials, trials, mrr].forEach((button) => button && fireEvent.press(button)))
  expect(track.mock.calls.map(([, fields]) => (fields as { total_charts: number }).total_charts)).toEqual([
    2, 3,
  ])
})

test('a report moves among those that are shown; hidden ones keep their places', async () => {
  open(['gross_volume', 'annual_recurring_revenue', 'net_volume', 'dispute_count'])
  const move = (actionName: string) =>
    act(async () =>
      fireEvent(screen.getByRole('button', { name: 'Drag to reorder Gross volume' }), 'accessibilityAction', {
        nativeEvent: { actionName },
      }),
    )
  // The report is already first, so there is nowhere to go and nothing to track.
  await move('up')
  expect(track).not.toHaveBeenCalled()
  await move('down')
  // The shown reports go from gross, net, dispute to net, gross, dispute and fill stored places 0,
  // 2 and 3; the hidden one stays at place 1. The event counts only shown reports, hence a total
  // of 3.
  expect(included()).toEqual(['net_volume', 'annual_recurring_revenue', 'gross_volume', 'dispute_count'])
  expect(track).toHaveBeenCalledWith('chart_preferences.reordered.action', {
    chart: 'gross_volume_line_chart',
    old_position: 0,
    new_position: 1,
    total_charts: 3,
  })
})

test('the available reports are sorted by name', () => {
  open(['gross_volume'])
  const names = screen
    .getAllByRole('button', { name: /^Add / })
    .map(({ props }) => String(props.accessibilityLabel))
  // toSorted returns a copy, so the order on the screen is compared with a sorted one and not with
  // itself.
  expect(names).toEqual(names.toSorted((one, other) => one.localeCompare(other, 'en')))
  expect(names).toHaveLength(18)
})
