/*
 * Runs the real trackers through one cycle of the reporter hook: count, capture, drop, report.
 * Only the analytics `track` is mocked, passed in through the provider. The order of the calls
 * matters, because a capture shares its maps with the trackers until the drop.
 */
import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { ObservabilityProvider } from '../ObservabilityProvider'
import { DO_NOT_USE_platformMetrics as metrics } from './DO_NOT_USE_platformMetrics'
import { use_DO_NOT_USE_PlatformMetricsReporter as usePlatformMetricsReporter } from './use_DO_NOT_USE_PlatformMetricsReporter'

const track = jest.fn()

function Wrapper({ children }: { children: ReactNode }) {
  return (
    <ObservabilityProvider _internal_observability={{ analytics: { track } }}>
      {children}
    </ObservabilityProvider>
  )
}

test('counts are captured live, reported once each, and reset by a drop', () => {
  const { result } = renderHook(usePlatformMetricsReporter, { wrapper: Wrapper })
  const { capture, drop, report } = result.current
  metrics.trackBannerCount('constructor')
  metrics.trackTranslationCount('request')
  metrics.trackTranslationCount('request')
  metrics.translationCountForMessageLength('request', 0)
  // Holds references to the live maps, so the two calls below still show up in it: the weight
  // grows from 0 to 7.
  const captured = capture()
  metrics.translationCountForMessageLength('request', 7)
  metrics.trackOrgGlobalsAreaCount('org_flags', 'home', 'menu')
  drop()
  expect(captured).toEqual({
    'frontend.platform-ui.banner-count': { constructor: 1 },
    'frontend.platform-ui.org-globals-usage-count': {
      org_flags: { count: 1, areaData: { home: { menu: 1 } } },
    },
    i18n_translation_format_message_total: { request: 2 },
    i18n_translation_format_message_sml_total: { request: 7 },
  })
  // The drop gave each tracker a new map, so a second capture lists the same events without keys.
  expect(Object.values(capture()).flatMap(Object.keys)).toEqual([])

  // The extra parameters are spread after the counts, so `request` changes from 2 to "replaced".
  report(captured, { issued_at: 1, request: 'replaced' })
  expect(track).toHaveBeenCalledTimes(4)
  expect(track).toHaveBeenCalledWith(expect.anything(), 'i18n_translation_format_message_total', {
    project: 'wisp_core',
    request: 'replaced',
    issued_at: 1,
  })
})
