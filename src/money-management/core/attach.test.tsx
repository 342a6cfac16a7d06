/*
 * Checks `attach` by joining small headless and UI components and looking at the rendered text and
 * at what reaches the sinks. The fake sinks write to one shared list, `calls`, which is emptied
 * before each test, so the order across analytics, metrics and reports can be compared as well.
 * Components rendered inside `App` use these sinks. The tests cover how props merge, how often a
 * mount is reported, which scope events carry, and what happens when a child throws or suspends.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { type ReactNode, use } from 'react'
import { Text } from 'react-native'
import { ObservabilityProvider } from '@/observability/ObservabilityProvider'
import { useAnalytics as useLibraryAnalytics } from '@/observability/useAnalytics'
import { attach, type AttachErrorViewProps, type AttachOptions } from './attach'
import { MoneyManagementWispProvider } from './MoneyManagementWispContext'
import { useAnalytics, useReports } from './scopedObservability'

/**
 * With both fallbacks false, `attach` adds neither an error boundary nor a Suspense boundary.
 * Tests that need one override the option or pass the prop.
 */
const options: AttachOptions = {
  uuid: '00TEST01',
  project: 'qoz',
  component: 'Card',
  headlessComponent: 'CardHeadless',
  ErrorComponent: false,
  LoadingFallback: false,
}
const scope = { uuid: '00TEST01', project: 'qoz', component: 'Card', headlessComponent: 'CardHeadless' }

type Call = [sink: string, ...args: unknown[]]
const calls: Call[] = []
const note =
  (sink: string) =>
  (...args: unknown[]) =>
    void calls.push([sink, ...args])
const sinks = {
  analytics: { action: note('action'), viewed: note('viewed'), modal: note('modal') },
  metrics: { increment: note('metric') },
  reports: { error: note('error'), warning: note('warning') },
}
const App = ({ children }: { children?: ReactNode }) => (
  <MoneyManagementWispProvider {...sinks}>{children}</MoneyManagementWispProvider>
)

type HeadlessProps = { name: string; children: (result: { name: string; total: number }) => ReactNode }
/**
 * Returns a changed `name` so that a test can tell the headless result from the caller's prop.
 */
const CardHeadless = ({ name, children }: HeadlessProps) => children({ name: `${name}!`, total: 2 })
type UiProps = { name: string; total: number; color: string; children?: string }
const CardUi = ({ name, total, color, children }: UiProps) => (
  <Text>{[name, total, color, children].join(' ')}</Text>
)

// Empties the list in place, because the `note` functions keep writing to this same array.
beforeEach(() => calls.splice(0))

test('the UI receives the props of the caller, overridden by the headless result', () => {
  const Card = attach(CardHeadless, CardUi, options)
  render(
    <Card name="Ada" color="red">
      inside
    </Card>,
  )
  // The caller's "Ada" becomes "Ada!" and the total 2 comes from the headless result, while the
  // color and the children come straight from the caller. The headless component does not get
  // "inside": its `children` is the render function from `attach`.
  expect(screen.getByText('Ada! 2 red inside')).toBeTruthy()
  expect(Card.displayName).toBe('Card')
  // @ts-expect-error -- the logic's total is a number, this look takes a text
  attach(CardHeadless, (_props: { total: string }) => null, options)
})

test('a mount is reported once, regardless of re-renders', () => {
  const Card = attach(CardHeadless, CardUi, options)
  const { rerender } = render(<Card name="Ada" color="red" />, { wrapper: App })
  rerender(<Card name="Bob" color="red" />)
  expect(calls).toEqual([['viewed', 'money_management_common_attach_component', scope]])
  // A new key unmounts the old instance. The new one starts with a fresh "sent" ref, so it reports
  // its own view.
  rerender(<Card key="again" name="Bob" color="red" />)
  expect(calls).toHaveLength(2)
})

test('inside a binding, events and reports carry the innermost scope, and caller values override it', () => {
  const Reporting = ({ children }: { children: (result: object) => ReactNode }) => {
    const [analytics, reports] = [useAnalytics(), useReports()]
    const send = () => {
      analytics.action('paid', { uuid: 'own' })
      reports.error('Odd', { tags: { step: '1' } })
    }
    return <Text onPress={send}>Send{children({})}</Text>
  }
  // `Reporting` is the headless part here, so its hooks run below the scope that `Inner` provides,
  // which hides the one from `Outer`.
  const Inner = attach(Reporting, () => null, options)
  const Outer = attach(CardHeadless, () => <Inner />, { ...options, uuid: '00OUTER1', project: 'other' })
  render(<Outer name="Ada" />, { wrapper: App })
  // Drops the "viewed" events of the two mounts, leaving what the press sends.
  calls.splice(0)
  fireEvent.press(screen.getByText('Send'))
  // A report takes the project as a field of its own and the rest of the scope as extras. Tags are
  // merged: the caller's `step` joins `attachUuid` instead of replacing it.
  const { project, ...extras } = scope
  expect(calls).toEqual([
    ['action', 'paid', { ...scope, uuid: 'own' }],
    ['error', 'Odd', { project, tags: { attachUuid: '00TEST01', step: '1' }, extras }],
  ])
})

test('library events raised inside carry the binding too', () => {
  const track = jest.fn()
  const Logic = ({ children }: { children: (result: { send: () => void }) => ReactNode }) => {
    const analytics = useLibraryAnalytics()
    return children({ send: () => analytics.track('paid') })
  }
  const Card = attach(Logic, ({ send }: { send: () => void }) => <Text onPress={send}>Send</Text>, options)
  // There is no `App` here: the event takes the library's own path, through the provider that
  // `attach` nests in this one. The outer service name must survive that nesting.
  render(
    <ObservabilityProvider service="shop" _internal_observability={{ analytics: { track } }}>
      <Card />
    </ObservabilityProvider>,
  )
  fireEvent.press(screen.getByText('Send'))
  expect(track).toHaveBeenCalledWith(expect.objectContaining({ service: 'shop' }), 'paid', scope)
})

describe('a render error', () => {
  // Read at render time, so a test can repair the component before it presses retry.
  let isBroken = true
  const Fragile = () => {
    if (isBroken) throw new Error('No card')
    return <Text>All is well</Text>
  }
  const ErrorView = ({ error, reset, project }: AttachErrorViewProps) => (
    <Text onPress={reset}>{`${project}: ${(error as Error).message}`}</Text>
  )
  const onError = jest.fn()
  const Card = attach(CardHeadless, Fragile, { ...options, ErrorComponent: ErrorView, onError })
  beforeEach(() => {
    isBroken = true
    // React logs render errors to the console, which would clutter the test output.
    jest.spyOn(console, 'error').mockImplementation()
  })

  test('is reported in order, and a retry from the error view sends no second "viewed"', () => {
    render(<Card name="Ada" />, { wrapper: App })
    const { project, ...extras } = scope
    // The view event is left out here and counted at the end of the test.
    const failed = calls.filter(([sink]) => sink !== 'viewed')
    expect(failed).toEqual([
      [
        'error',
        new Error('No card'),
        {
          project,
          tags: { attachUuid: '00TEST01' },
          extras: { ...extras, componentStack: expect.stringContaining('Fragile') },
        },
      ],
      ['action', 'money_management_common_attach_error_boundary_error', scope],
      [
        'metric',
        'money_management_common_metrics_attach_error_boundary_error',
        { uuid: '00TEST01', project: 'qoz', component: 'Card' },
      ],
    ])
    expect(onError).toHaveBeenCalledTimes(1)
    isBroken = false
    fireEvent.press(screen.getByText('qoz: No card'))
    expect(screen.getByText('All is well')).toBeTruthy()
    // The "sent" ref lives in the attached component, above the error boundary. A reset remounts
    // just what is below the boundary, so the ref stays true.
    expect(calls.filter(([sink]) => sink === 'viewed')).toHaveLength(1)
  })

  test('propagates to the next boundary when ErrorComponent is false', () => {
    expect(() => render(<Card name="Ada" ErrorComponent={false} />, { wrapper: App })).toThrow('No card')
    // Even the view is missing: it is sent from an effect, and effects do not run for a render
    // that never commits.
    expect(calls).toEqual([])
  })
})

test.each<[string, AttachOptions['LoadingFallback'], string[]]>([
  ['false leaves the waiting to the next boundary above', false, ['Above waits']],
  ['null shows nothing', null, []],
  ['an element stands in its place', <Text key="own">Own waits</Text>, ['Own waits']],
])('while a child suspends, %s', (_what, LoadingFallback, expected) => {
  // Never settles, so the child stays suspended. It is created outside the component because `use`
  // needs the same promise on each render attempt.
  const never = new Promise<never>(() => {})
  const Waiting = () => use(never)
  const Card = attach(CardHeadless, Waiting, options)
  // The outer component has a fallback of its own, so its text shows that the inner one set up no
  // boundary. With null the inner boundary does exist and catches the wait, so neither text
  // appears.
  const Above = attach(CardHeadless, () => <Card name="Ada" LoadingFallback={LoadingFallback} />, {
    ...options,
    LoadingFallback: <Text>Above waits</Text>,
  })
  render(<Above name="Ada" />)
  expect(screen.queryAllByText(/waits/).map((text) => text.props.children as string)).toEqual(expected)
})
