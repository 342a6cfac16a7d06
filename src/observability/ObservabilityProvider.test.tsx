/*
 * Tests how nested ObservabilityProviders merge their configuration, and how long the clients and
 * functions handed to components live. Small Child components push what a hook returns into a
 * `seen` array on each render, so that identities can be compared across rerenders. The last test
 * looks at the Sentry client that is current globally, which a provider may replace when it
 * mounts.
 */
import { getClient } from '@sentry/react'
import { render, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import {
  type ObservabilityApi,
  ObservabilityApiContext,
  useObservabilityApi,
  useObservabilityConfig,
} from './ObservabilityApiContext'
import { ObservabilityProvider, type ObservabilityProviderProps } from './ObservabilityProvider'
import type { AnalyticsFns, MetricsFns } from './sinks'
import { useAnalytics } from './useAnalytics'
import { useMetrics } from './useMetrics'
import useObservabilityFns from './useObservabilityFns'

/**
 * Turns provider props into a wrapper component. Call it outside render: each call makes a new
 * component type, which React would remount.
 */
const within = (props: ObservabilityProviderProps) =>
  function Wrapper({ children }: { children?: ReactNode }) {
    return <ObservabilityProvider {...props}>{children}</ObservabilityProvider>
  }

test('clients stay while the configuration has equal values, and are all replaced when one changes', () => {
  const seen: ReturnType<typeof useObservabilityApi>[] = []
  function Child() {
    seen.push(useObservabilityApi())
    return null
  }
  const tree = (service: string) => (
    <ObservabilityProvider service={service} errors={{ tags: { area: 'cards' } }}>
      <Child />
    </ObservabilityProvider>
  )
  const { rerender } = render(tree('one'))
  rerender(tree('one'))
  const first = seen.at(-1)
  // The `errors` literal is a new object on each render, so one identity across both renders shows
  // that the configuration is compared by value.
  expect(new Set(seen).size).toBe(1)
  rerender(tree('two'))
  const second = seen.at(-1)
  expect(second?.analytics).not.toBe(first?.analytics)
  expect(second?.metrics).not.toBe(first?.metrics)
  expect(second?.reports).not.toBe(first?.reports)
})

test('a nested provider extends the outer one and does not re-enable what is disabled', () => {
  const Outer = within({
    service: 'shop',
    errors: { disabled: true, tags: { area: 'cards', step: '1' } },
    analytics: { disabled: true, parameters: { '*': { look: 'new' } } },
  })
  const Inner = within({
    project: 'qoz',
    service: undefined,
    errors: { tags: { step: '2' } },
    analytics: { parameters: { '*': { uuid: 'A' }, paid: { amount: 1 } } },
  })
  const { result } = renderHook(useObservabilityConfig, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Outer>
        <Inner>{children}</Inner>
      </Outer>
    ),
  })
  // Maps merge key by key: the inner step '2' replaces '1' while area survives, and the '*'
  // parameters of both providers are combined. The inner provider says nothing about `disabled`,
  // so the outer true holds.
  expect(result.current).toMatchObject({
    service: 'shop',
    project: 'qoz',
    errors: { disabled: true, tags: { area: 'cards', step: '2' } },
    analytics: { disabled: true, parameters: { '*': { look: 'new', uuid: 'A' }, paid: { amount: 1 } } },
  })
})

test('the returned functions keep their identity and always use the latest configuration', () => {
  const [first, second] = [jest.fn(), jest.fn()]
  const seen: ReturnType<typeof useObservabilityFns>[] = []
  function Child() {
    seen.push(useObservabilityFns())
    return null
  }
  const tree = (track: jest.Mock) => (
    <ObservabilityProvider _internal_observability={{ analytics: { track } }}>
      <Child />
    </ObservabilityProvider>
  )
  const { rerender } = render(tree(first))
  rerender(tree(second))
  expect(new Set(seen).size).toBe(1)
  // Calls the object from the first render on purpose: it must reach the second mock, although it
  // was obtained while the first was configured.
  seen[0]?.analytics.track('paid', { amount: 1 })
  expect(first).not.toHaveBeenCalled()
  // No provider names a project here, so 'wisp_core' comes from the provider's default
  // configuration.
  expect(second).toHaveBeenCalledWith(expect.anything(), 'paid', { project: 'wisp_core', amount: 1 })
})

test('without a provider nothing throws; metrics start when one appears, analytics never do', () => {
  const [action, increment] = [jest.fn(), jest.fn()]
  const seen: { analytics: AnalyticsFns; metrics: MetricsFns }[] = []
  function Child() {
    seen.push({ analytics: useAnalytics(), metrics: useMetrics() })
    return null
  }
  // Sets the context directly, so that the clients can appear later without remounting Child. The
  // fakes hold just the methods that `send` calls.
  const tree = (api: object | null) => (
    <ObservabilityApiContext value={api as ObservabilityApi | null}>
      <Child />
    </ObservabilityApiContext>
  )
  const send = () => {
    seen.at(-1)?.analytics.action('paid')
    seen.at(-1)?.metrics.increment('paid')
  }
  const { rerender } = render(tree(null))
  send()
  rerender(tree({ analytics: { action }, metrics: { increment } }))
  send()
  // Both sends use the functions from the latest render, yet analytics stays silent even after a
  // client appears. Metrics count one call: the first send had no client to go to.
  expect(action).not.toHaveBeenCalled()
  expect(increment).toHaveBeenCalledTimes(1)
})

test('only the outermost provider can take over the global captures, and only for a project with a hub', () => {
  const Outer = within({ project: 'mobile_apps', updateMainHubOnMount: true })
  const Unknown = within({ project: 'nobody', updateMainHubOnMount: true })
  const Inner = within({ project: 'qoz', updateMainHubOnMount: true })
  const before = getClient()
  render(<Unknown />)
  // A project without a hub leaves the current client as it was.
  expect(getClient()).toBe(before)
  render(
    <Outer>
      <Inner />
    </Outer>,
  )
  // Inner asks for the takeover too, but it finds a client in its context and so doesn't count as
  // outermost. The project id must therefore be the one of 'mobile_apps'.
  expect(getClient()?.getDsn()?.projectId).toBe('2')
})
