/*
 * Checks that preferences which load, vanish and load again are not taken for a change of period
 * by the user. Either home is rendered inside a session, and the store is then filled, reset and
 * filled again. The mocked track function must not have received charts.refreshed by the end.
 */
import { act, render, screen } from '@testing-library/react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { store } from '@/charts/preferences/accountPreferencesStore'
import { defaultChartsFilterAndUnits } from '@/charts/preferences/ChartsFilterAndUnits'
import { TestPhone } from '@/design-system/testing'
import { Enablement } from '@/session/access/Enablement'
import { useEnablements } from '@/session/access/enablements'
import { Features } from '@/session/access/Features'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import { SessionDataContext } from '@/session/records/sessionContexts'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { createTestData } from '@wisp/data/testing'
import { ClassicHome } from './classic/ClassicHome'
import { NewHome } from './overview/NewHome'

jest.mock('@/analytics/useAnalytics')
jest.mock('@/session/access/enablements')
jest.mock('@/ui/filters/date/openDatePicker', () => ({ openDatePicker: jest.fn() }))
jest.mock('./accountStatus/AccountStatusBanner', () => ({ AccountStatusBanner: () => null }))
jest.mock('./accountStatus/AccountStatusBanner2026', () => ({ AccountStatusBanner2026: () => null }))

/**
 * Only a few fields are filled in, hence the cast through unknown.
 */
const session = {
  user: { token: 'usr_1', roles: [] },
  account: { token: 'acct_1', timezone: 'Europe/Madrid', created: 1_700_000_000, default_currency: 'eur' },
} as unknown as SessionInfo

/**
 * Uses the session's own account, so that the preferences belong to the account on the screen.
 */
const load = () =>
  store.set({
    account: session.account,
    includedCharts: ['gross_volume'],
    chartsFilterAndUnits: { ...defaultChartsFilterAndUnits, filter: 'four_weeks' },
  })

test.each([
  ['classic', ClassicHome],
  ['2026', NewHome],
])('resetting and reloading preferences is not tracked as a change of period: %s', async (_look, Home) => {
  // A new mock for each look, so calls from one case cannot count in the other.
  const track = jest.fn()
  jest.mocked(useAnalytics).mockReturnValue({ track })
  const features = Features.map((name) => [name, new Enablement('enabled')])
  jest.mocked(useEnablements).mockReturnValue(Object.fromEntries(features))
  // No answers are prepared, since the test looks at titles and events and not at figures.
  const data = createTestData({})
  render(
    <data.Provider>
      <TestPhone>
        <SessionDataContext value={{ sessionInfo: session }}>
          <CurrentSessionProvider session={session}>
            <Home isScreenFocused />
          </CurrentSessionProvider>
        </SessionDataContext>
      </TestPhone>
    </data.Provider>,
  )
  // Each step has an act of its own, so that the home renders the loaded, the empty and the
  // reloaded state in turn. Within a single act React could batch the updates and skip the empty
  // state.
  await act(async () => load())
  // Simulates an account switch.
  await act(async () => store.reset())
  await act(async () => load())
  // Makes sure that the reports are back on the screen; otherwise the next expectation would also
  // hold for a home that shows nothing.
  expect(screen.getAllByText('Gross volume').length).toBeGreaterThan(1)
  expect(track).not.toHaveBeenCalledWith('charts.refreshed', expect.anything())
})
