/*
 * Runs the provider through the scoped hooks that shared code uses, with the app's analytics,
 * error reports, flags and library switches replaced by mocks. `start` sets the switches, renders
 * the hooks inside the provider and returns what they gave. One test has the switches off and
 * checks what reaches the app; the other has them on and checks that metrics and reports do not.
 */
import { renderHook } from '@testing-library/react-native'
import { useAnalytics as useAppAnalytics } from '@/analytics/useAnalytics'
import { appErrorReports } from '@/observability/appErrorReports'
import { useWispErrorsEnabled, useWispMetricsEnabled } from '@/session/access/observabilitySwitches'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useFlags } from './flags'
import { KelmorMobileWispProvider } from './KelmorMobileWispProvider'
import { useAnalytics, useMetrics, useReports } from './scopedObservability'

jest.mock('@/analytics/useAnalytics')
jest.mock('@/observability/appErrorReports')
jest.mock('@/session/access/useHasFeatureFlag')
jest.mock('@/session/access/observabilitySwitches')
jest.mock('@/session/access/observabilitySwitches')

const track = jest.fn()

function start({ areLibrarySinksOn }: { areLibrarySinksOn: boolean }) {
  // The mock is shared by the tests, so its earlier calls are cleared first. Its promise rejects,
  // which sends each event through the `catch` in the provider's sink.
  track.mockReset().mockRejectedValue(new Error('storage full'))
  jest.mocked(useAppAnalytics).mockReturnValue({ track })
  jest.mocked(useWispErrorsEnabled).mockReturnValue(areLibrarySinksOn)
  jest.mocked(useWispMetricsEnabled).mockReturnValue(areLibrarySinksOn)
  jest.mocked(useHasFeatureFlag).mockImplementation((flag) => flag === 'enable_project_ombrel_ousd')
  const { result } = renderHook(
    () => ({ analytics: useAnalytics(), metrics: useMetrics(), reports: useReports(), flags: useFlags() }),
    { wrapper: KelmorMobileWispProvider },
  )
  return result.current
}

test("the shared logic uses the app's analytics, reports and flags", () => {
  const { analytics, metrics, reports, flags } = start({ areLibrarySinksOn: false })
  analytics.action('paid', { amount: 1 })
  analytics.viewed('cards')
  analytics.modal('help', { page: 1 })
  metrics.increment('loaded', { step: 'a' })
  // Without parameters `track` must get one argument, not a second `undefined`: the comparison
  // below also sees the length of each call.
  metrics.increment('loaded')
  expect(track.mock.calls).toEqual([
    ['paid', { amount: 1 }],
    ['cards.viewed', {}],
    ['help.modal', { page: 1 }],
    ['loaded', { step: 'a' }],
    ['loaded'],
  ])
  reports.warning('Odd')
  // No attached component surrounds the hooks, so the scope is empty, and with it the tags and
  // extras.
  expect(appErrorReports.warning).toHaveBeenCalledWith('Odd', { tags: {}, extras: {} })
  expect(Object.values(flags)).toHaveLength(7)
  expect(flags).toMatchObject({ enable_project_ombrel_ousd: true, direct_fa_au_alpha_v2: false })
})

test('with the observability library enabled, metrics and reports go to the library', () => {
  const { metrics, reports } = start({ areLibrarySinksOn: true })
  metrics.increment('loaded')
  reports.error('Odd')
  expect(track).not.toHaveBeenCalled()
  expect(appErrorReports.error).not.toHaveBeenCalled()
})
