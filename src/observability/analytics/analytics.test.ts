/*
 * Checks the path of an event from its configuration to the request body: how parameters are
 * merged, which sink or reporter gets the event, and what is left out. A mock fetch stands in for
 * the network, and fake timers hold back batched events until `sent()` runs them. The call list is
 * emptied before each test, but the reporters live in a module-level map and outlast a single
 * test.
 */
import type { ObservabilityConfig } from '../ObservabilityConfig'
import { setObservabilityFetch } from '../sendSoon'
import { Analytics } from './Analytics'
import { buildParams } from './buildParams'
import { createAnalyticsReporter, reporterConfig } from './createAnalyticsReporter'
import { DualReporter } from './DualReporter'

const request = jest.fn(async (_url: string, _options?: RequestInit) => undefined)

beforeEach(() => {
  jest.useFakeTimers()
  request.mockClear()
  setObservabilityFetch(request)
})
afterEach(() => jest.useRealTimers())

/**
 * Runs the timers first, because events wait in a batch, then joins the event arrays of all
 * requests since the test began.
 */
function sent() {
  jest.runAllTimers()
  return request.mock.calls.flatMap(([, options]) => JSON.parse(options?.body as string) as object[])
}

// An empty page and a null `analytics` add no keys, so the first case expects undefined rather
// than an empty object.
test.each<[string, ObservabilityConfig, string, Record<string, unknown> | undefined, unknown]>([
  ['nothing at all', { page: '', analytics: null }, 'paid', undefined, undefined],
  [
    'the configuration',
    { page: '/home', project: 'qoz', userId: 'usr_1', release: '1', boundaryViewToken: 'b' },
    'paid',
    undefined,
    { page: '/home', project: 'qoz', user_id: 'usr_1', release: '1', boundary_view_token: 'b' },
  ],
  ['parameters of all events', standing(), 'left', undefined, { a: 1 }],
  ['parameters of this event over those', standing(), 'paid', undefined, { a: 2 }],
  [
    "the caller's over all",
    { ...standing(), project: 'qoz' },
    'paid',
    { a: 3, project: 'x' },
    { a: 3, project: 'x' },
  ],
])('an event carries %s', (_what, config, name, parameters, expected) => {
  expect(buildParams(config, name, parameters)).toEqual(expected)
})

function standing(): ObservabilityConfig {
  return { analytics: { parameters: { '*': { a: 1 }, paid: { a: 2 } } } }
}

test('an injected sink handles its own verb, the reporter the others; nothing is sent when disabled', () => {
  const viewed = jest.fn()
  const config = { service: 'shop', project: 'qoz', _internal_observability: { analytics: { viewed } } }
  const analytics = new Analytics(config)
  analytics.viewed('home', { a: 1 })
  analytics.track('paid')
  // The sink gets merged parameters: `project` comes from the configuration, `a` from the call.
  expect(viewed).toHaveBeenCalledWith(config, 'home', { project: 'qoz', a: 1 })
  expect(sent()).toMatchObject([{ event_name: 'paid', client_id: 'shop', project: 'qoz' }])

  const disabled = new Analytics({ ...config, analytics: { disabled: true } })
  disabled.viewed('home')
  disabled.track('paid')
  expect(viewed).toHaveBeenCalledTimes(1)
  // `sent()` counts from the start of the test, so the one event is still the earlier "paid".
  expect(sent()).toHaveLength(1)
})

test('without a service there is no reporter; equal settings share one', () => {
  expect(createAnalyticsReporter({})).toBeUndefined()
  const settings = { service: 'shop', parametersAllowList: ['step'] }
  // The spread makes a new object with equal contents, which shows that settings are compared by
  // value.
  expect(createAnalyticsReporter(settings)).toBe(createAnalyticsReporter({ ...settings }))
  expect(createAnalyticsReporter({ ...settings, useLegacyEndpoint: true })).toBeInstanceOf(DualReporter)
})

test('unset settings get their defaults; set ones are kept, including 0', () => {
  expect(reporterConfig('shop', {})).toMatchObject({
    useCookies: 'newCookies',
    maxPageLength: 300,
    sessionization: false,
  })
  expect(Object.keys(reporterConfig('shop', {}).safeParams)).toHaveLength(112)
  // The 0 must survive, so the default may replace only null or undefined.
  expect(reporterConfig('shop', { disableCookies: true, maxPageLength: 0 })).toMatchObject({
    useCookies: 'disabled',
    maxPageLength: 0,
  })
})

test('parameters that are not on the allow list are not sent', () => {
  const config = {
    service: 'shop',
    page: '/pay?token=secret&currency=usd#name',
    analytics: { parametersAllowList: ['step'] },
  }
  // `step` passes as a listed name, `email` is dropped, and the page loses its `token` and its
  // fragment.
  new Analytics(config).action('paid', { step: 'done', email: 'ada@example.com' })
  const [event] = sent()
  expect(event).toMatchObject({ page: '/pay?currency=usd', step: 'done', action_name: 'paid' })
  expect(JSON.stringify(event)).not.toMatch(/secret|ada/)
})
