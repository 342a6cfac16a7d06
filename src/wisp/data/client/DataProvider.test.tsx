/*
 * Exercises the provider through real hooks and components: language headers on requests, swapping
 * the fetch function under a mounted query, the report for a missing provider, the logged-in user
 * callback and kill switches. Most tests mount through `renderWith`, while the fetch and kill
 * switch tests build their own tree because they render it again with new input.
 */
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import * as metrics from '@/observability/useMetrics'
import * as reports from '@/observability/useReports'
import { useLocalStorage } from '../browserStorage/useBrowserStorage'
import { gql } from '../documents'
import { setActiveKillSwitches } from '../killSwitch/activeKillSwitches'
import { KillSwitch } from '../killSwitch/KillSwitch'
import { testSchema } from '../testSchema'
import { useV1Query } from '../v1/useV1Query'
import type { DataConfig } from './DataConfig'
import { DataProvider } from './DataProvider'
import { useDataConfig } from './useDataConfig'

const observability = { expectedApiErrors: [], mutedApiErrors: [] }

const listQuery = gql`
  query ListQuery {
    v1Payouts @rest(method: "GET", runtimePath: "/v1/payouts") {
      hasMore: has_more
    }
  }
`

const renderWith = <Result,>(config: DataConfig, hook: () => Result) =>
  renderHook(hook, { wrapper: ({ children }) => <DataProvider config={config}>{children}</DataProvider> })

test.each([
  [{}, { 'Accept-Language': 'fr-FR,en-US', 'Browser-Language': 'en-US,fr-FR' }],
  [{ 'accept-language': 'de' }, { 'accept-language': 'de', 'Browser-Language': 'en-US,fr-FR' }],
])('requests with the headers %j get language headers', async (headers, expected) => {
  // With the locale `fr-FR`, the list becomes `fr-FR,en-US,fr-FR`, and its repeated entry is
  // dropped, which gives `fr-FR,en-US`. `Browser-Language` keeps the browser's own order. In the
  // second row the lower-case `accept-language` counts as already set, so `de` stays.
  Object.assign(navigator, { languages: ['en-US', 'fr-FR'] })
  const fetch = jest.fn()
  const { result } = renderWith({ observability, fetch, locale: 'fr-FR' }, useDataConfig)
  // The third argument is no part of the standard fetch signature; the wrapper has to hand it on
  // untouched.
  await result.current.fetch?.('/v1/a', { method: 'POST', headers }, 'extra')
  expect(fetch).toHaveBeenCalledWith('/v1/a', { method: 'POST', headers: expected }, 'extra')
})

test('a mounted query uses the latest fetch', async () => {
  const sent: string[] = []
  const schemas = { gql: testSchema }
  // Shared by both configurations, because the provider builds a new client whenever `graphql`
  // changes identity. The rerender below thus swaps the fetch function and nothing else.
  const graphql = { schemas }
  // Both fetch functions have the same source text and differ only in identity.
  const createConfig = (name: string): DataConfig => ({
    observability,
    graphql,
    fetch: async () => {
      sent.push(name)
      return new Response('{"has_more":false}')
    },
  })
  // The wrapper reads this variable on each render, so assigning it and calling `rerender` is
  // enough to change the provider's prop.
  let config = createConfig('old')
  const { result, rerender } = renderHook(() => useV1Query(listQuery), {
    wrapper: ({ children }) => <DataProvider config={config}>{children}</DataProvider>,
  })
  await waitFor(() => expect(result.current.data).toBeDefined())
  config = createConfig('new')
  rerender({})
  await act(async () => {
    await result.current.refetch()
  })
  // Exactly two entries: the first load through the old function, then one request through the new
  // one.
  expect(sent).toEqual(['old', 'new'])
})

test('hooks without a provider report it once', () => {
  const error = jest.fn()
  jest.spyOn(reports, 'useReports').mockReturnValue({ error, warning: jest.fn() })
  renderHook(useDataConfig)
  // A second, separate mount shares no component state with the first, so one report in total
  // means that the memory of it is kept outside the component.
  renderHook(useDataConfig)
  expect(error).toHaveBeenCalledTimes(1)
  expect(error.mock.calls[0][0]).toMatchObject({ message: expect.stringContaining('[@wisp/data] Make sure') })
})

test('only a change from one logged-in user to another triggers the callback', () => {
  const stored = new Map<string, string>()
  const localStorage = {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => void stored.set(key, value),
  }
  const onChangeLoggedUser = jest.fn()
  // The provider mounts its user listener only if it has a client, so a `graphql` entry is needed
  // even without schemas.
  const graphql = { schemas: {} }
  const config = { observability, graphql, onChangeLoggedUser, browserStorage: { localStorage } }
  const { result } = renderWith(config, () => useLocalStorage('logged_user'))
  // Each write gets its own `act`, so that it is handled before the next one. From nothing to A is
  // a login and A to A is no change; only A to B counts, hence one call.
  for (const user of ['A', 'A', 'B']) act(() => result.current[1](user))
  expect(result.current[0]).toBe('B')
  expect(onChangeLoggedUser).toHaveBeenCalledTimes(1)
})

test('an active kill switch renders the fallback and is counted once; clearing it restores the children', () => {
  const increment = jest.fn()
  jest.spyOn(metrics, 'useMetrics').mockReturnValue({ increment, gauge: jest.fn(), set: jest.fn() })
  // A function, because React skips the update when it gets the identical element again, and the
  // rerender below would then prove nothing.
  const part = () => (
    <DataProvider config={{ observability }}>
      <KillSwitch id="chart" fallback={<Text>Later</Text>}>
        <Text>Chart</Text>
      </KillSwitch>
    </DataProvider>
  )
  render(part())
  expect(screen.getByText('Chart')).toBeTruthy()
  act(() => setActiveKillSwitches(['chart']))
  expect(screen.queryByText('Chart')).toBeNull()
  expect(screen.getByText('Later')).toBeTruthy()
  // Renders again while the switch is still active, to show that activation is counted once and
  // not per render.
  screen.rerender(part())
  expect(increment.mock.calls).toEqual([['frontend.data.killswitch.activated', { killswitch_id: 'chart' }]])
  act(() => setActiveKillSwitches([]))
  expect(screen.getByText('Chart')).toBeTruthy()
})
