/*
 * Exercises the hooks through a real provider, with mocked metrics, analytics and reports in the
 * observability context. The cases cover merging and forcing, the recording of reads, a missing
 * provider, and the message exchange with the developer tools. Module state, such as the flag that
 * the missing provider was reported, lasts from one test to the next.
 */
import { act, renderHook } from '@testing-library/react-native'
import { type ReactNode, use } from 'react'
import { type ObservabilityApi, ObservabilityApiContext } from '@/observability/ObservabilityApiContext'
import { AccessForceActionsContext } from './accessContexts'
import { AccessProvider } from './AccessProvider'
import { baseValues } from './AccessConfig'
import { useExperiment, useFlag, useGate, useLazyFlag } from '.'

const increment = jest.fn()
const track = jest.fn()
const error = jest.fn()
const api = {
  metrics: { increment },
  analytics: { track },
  reports: { error },
} as unknown as ObservabilityApi

const config = { flags: { on: true, off: false }, experiments: { layout: 'new' }, analyticsRbEventId: 'rb' }

/**
 * With `isProvided` false the hook runs under the observability context alone, so the access
 * contexts fall back to their defaults.
 */
function open<Result>(hook: () => Result, isProvided = true) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ObservabilityApiContext value={api}>
      {isProvided ? <AccessProvider config={config}>{children}</AccessProvider> : children}
    </ObservabilityApiContext>
  )
  return renderHook(hook, { wrapper })
}

// Clears the recorded calls only; the module state of the library stays.
beforeEach(() => jest.clearAllMocks())

test('gates default to the flags, and values can be forced unless the library fixes them', () => {
  // Has to happen before `open`, because the provider reads `baseValues.flags` while it computes
  // its memoized values.
  const fixed = jest.replaceProperty(baseValues, 'flags', { fixed: true })
  const { result } = open(() => ({
    values: [useFlag('on'), useFlag('off'), useFlag('unknown'), useFlag('fixed'), useGate('on')],
    force: use(AccessForceActionsContext),
  }))
  // The configuration has no `gates`, so the gate `on` takes its value from the flag of that name.
  expect(result.current.values).toEqual([true, false, false, true, true])
  act(() => {
    result.current.force.forceFlag('off', true)
    result.current.force.forceFlag('fixed', false)
    result.current.force.forceGate('on', false)
  })
  // `fixed` stays true although it was forced to false, and forcing the gate `on` leaves the flag
  // `on` as it was.
  expect(result.current.values).toEqual([true, true, false, true, false])
  fixed.restore()
})

test('a flag counts as read once, an experiment each time that its group changes', () => {
  const { rerender, result } = open(() => {
    useFlag('on')
    useFlag('on')
    useFlag('unknown')
    useExperiment('layout')
    return useLazyFlag('off')
  })
  // Renders again with the same values: the read effects keep their dependencies, so nothing more
  // may be recorded.
  rerender({})
  // Shortens each metric name to its last part: `frontend.access.feature_flag.accesses_total`
  // becomes `accesses_total`.
  const flags = () => increment.mock.calls.map(([name, { flag }]) => [name.split('.').at(-1), flag])
  const read = [
    ['accesses_total', 'on'],
    ['accesses_total', 'unknown'],
    ['undefined_value', 'unknown'],
  ]
  expect(flags()).toEqual(read)
  // This call is what records the read of `off`, which is why it is missing from the list before.
  expect(result.current()).toBe(false)
  expect(flags()).toEqual([...read, ['accesses_total', 'off']])
  expect(track.mock.calls).toEqual([
    [
      'preloaded_experiment_retrieved',
      {
        arb_id: 'rb',
        experiment_checked_by: 'wisp/access',
        experiment_retrieved: 'layout',
        experiment_treatment_group: 'new',
      },
    ],
  ])
})

test('without a provider every flag is off, and that is reported once', () => {
  const { result } = open(() => [useFlag('on'), useFlag('off')], false)
  open(() => useFlag('on'), false)
  expect(result.current).toEqual([false, false])
  // Three flag reads in two separate trees still give one report.
  expect(error).toHaveBeenCalledTimes(1)
  expect(String(error.mock.calls[0])).toContain('[@wisp/access] Make sure to provide the required config')
})

test('developer tools receive the values, and force flags only in the provider they name', () => {
  // Replaced by the listener that the receiving messenger registers, so that the test can deliver
  // events by hand.
  let hear: (event: object) => void = () => {}
  const page = {
    postMessage: jest.fn(),
    location: { origin: 'https://tillbook.example' },
    addEventListener: (_type: string, listener: typeof hear) => (hear = listener),
    removeEventListener: () => {},
    WISP_CORE_DEV_TOOLS_PRESENT: true,
  }
  // Must precede `open`: the effects look for the marker, and the messengers take the origin from
  // `location` when they are created.
  Object.assign(globalThis, page)
  const { result } = open(() => useFlag('off'))
  const force = (providerName: string) =>
    act(() =>
      hear({
        source: window,
        origin: page.location.origin,
        data: {
          communicationId: 'wisp-toolkit-extension-to-page',
          type: 'WISP_ACCESS_FLAG_FORCE',
          payload: { providerName, flagName: 'off', enabled: true },
        },
      }),
    )
  force('other')
  expect(result.current).toBe(false)
  force('default')
  expect(result.current).toBe(true)
  // The message for `other` gets no confirmation, so one update follows the configuration.
  expect(page.postMessage.mock.calls.map(([{ type, payload }]) => [type, payload.providerName])).toEqual([
    ['WISP_ACCESS_CONFIG', 'default'],
    ['WISP_ACCESS_FLAG_UPDATED', 'default'],
  ])
  // Without the marker the messenger getters return undefined again.
  delete globalThis.WISP_CORE_DEV_TOOLS_PRESENT
})
