/*
 * Calls a flow's handle while other screens cover the flow, then walks Back to the end and
 * compares every path on the way. `Step` hands the handle out of React into `flow`, `openFlow`
 * stacks the steps and the covers, and `leaveAll` records the walk. The walk empties the history,
 * so it has to be a test's last move.
 */
import { Stack } from 'expo-router'
import { Tabs } from 'expo-router/js-tabs'
import { act, renderRouter } from 'expo-router/testing-library'
import { type ReactElement, useEffect } from 'react'
import { TestPhone } from '@/design-system/testing'
import { LumoToastProvider } from '@/design-system/toast/LumoToastContext'
import LumoRootStackWrapper from '@/ui/flow/LumoRootStackWrapper'
import { uncheckedHref } from './href'
import { router } from './router'
import { routeToWithoutBackstack } from './routeToWithoutBackstack'
import { type Flow, useFlow } from './useFlow'
import { useLeaveGuard } from './useLeaveGuard'

const Empty = () => null
/**
 * Flows pass a wrapper that goes around their whole stack; the other stacks use the default, which
 * returns its children as they are.
 */
const stack = (
  initialRouteName: string,
  Wrapper = ({ children }: { children: ReactElement }) => children,
) => ({
  unstable_settings: { initialRouteName },
  default: () => (
    <Wrapper>
      <Stack initialRouteName={initialRouteName} />
    </Wrapper>
  ),
})

/**
 * Holds the handle of the step whose effect ran last, so after /flow and /flow/review it is the
 * review's. It keeps its value when that step unmounts, which the test of the late answer relies
 * on.
 */
let flow: Flow
function Step() {
  const ownFlow = useFlow()
  // `void` discards the assigned value, as React would take anything returned here for a cleanup
  // function.
  useEffect(() => void (flow = ownFlow), [ownFlow])
  return null
}

/** The step that waits for an answer, which it cannot be left without. */
function Review() {
  useLeaveGuard(true)
  return <Step />
}

const group = '(signedIn)/(merchant_root)'
const routes = {
  _layout: () => (
    <TestPhone>
      <LumoToastProvider>
        <Stack />
      </LumoToastProvider>
    </TestPhone>
  ),
  '(signedIn)/_layout': stack('(merchant_root)'),
  '(signedIn)/reauthentication': Empty,
  [`${group}/_layout`]: stack('(root)'),
  [`${group}/(root)/_layout`]: { unstable_settings: { initialRouteName: 'home' }, default: () => <Tabs /> },
  [`${group}/(root)/home`]: Empty,
  [`${group}/(root)/payments`]: Empty,
  [`${group}/flow/_layout`]: stack('index', LumoRootStackWrapper),
  [`${group}/flow/index`]: Step,
  [`${group}/flow/review`]: Review,
  [`${group}/flow/result`]: Empty,
  [`${group}/otherFlow/_layout`]: stack('index', LumoRootStackWrapper),
  [`${group}/otherFlow/index`]: Empty,
  [`${group}/otherFlow/result`]: Empty,
}

const go = (move: () => void) => act(async () => move())
const open = (path: string) => go(() => router.push(uncheckedHref(path)))

/** The paths that Back leads through, from the one in front. */
async function leaveAll(app: ReturnType<typeof renderRouter>) {
  const paths = [app.getPathname()]
  while (router.canGoBack()) {
    await go(router.back)
    paths.push(app.getPathname())
  }
  return paths
}

/**
 * The covers lie in different stacks: /otherFlow is a sibling of the flow, while the password form
 * covers the whole merchant root from one stack further out.
 */
const covers = [
  ['nothing', []],
  ['the password form', ['/reauthentication']],
  ['another flow', ['/otherFlow', '/otherFlow/result']],
  ['another flow and the password form', ['/otherFlow', '/reauthentication']],
] as const

describe.each(covers)('a flow that is covered by %s', (_name, paths) => {
  async function openFlow(steps = ['/flow', '/flow/review']) {
    const app = renderRouter(routes, { initialUrl: '/home' })
    for (const path of [...steps, ...paths]) await open(path)
    return app
  }
  // Back meets the covers last one first. The copy is needed because `reverse` changes its array
  // in place, and `paths` is still used to open them.
  const above = [...paths].reverse()

  test('closes, and nothing else does', async () => {
    const app = await openFlow()
    // The current step is guarded and may be covered, so neither the guard nor the cover may stop
    // the close or be closed in its stead.
    await go(flow.close)
    expect(await leaveAll(app)).toEqual([...above, '/home'])
  })

  test('shows its result in place of its steps', async () => {
    const app = await openFlow()
    await go(() => flow.showResult(uncheckedHref('/flow/result')))
    // With the password form on top, Back leads through /reauthentication, /flow/result and /home:
    // the result sits where the steps were, below the cover.
    expect(await leaveAll(app)).toEqual([...above, '/flow/result', '/home'])
  })

  test.each([
    [false, ['/flow/result', '/flow']],
    [true, ['/flow/result']],
  ])('opens another step; in place of the current one: %s', async (replace, steps) => {
    // Only the index is open here, so `replace` decides whether /flow is still found beneath the
    // result.
    const app = await openFlow(['/flow'])
    await go(() => flow.openStep(uncheckedHref('/flow/result'), { replace }))
    expect(await leaveAll(app)).toEqual([...above, ...steps, '/home'])
  })

  test('leads home when nothing is beneath it', async () => {
    // Starting on payments makes the end meaningful: /home can then only come from the close
    // itself, not from the tab that was open before.
    const app = renderRouter(routes, { initialUrl: '/payments' })
    await go(() => routeToWithoutBackstack(uncheckedHref('/flow/review')))
    for (const path of paths) await open(path)
    await go(flow.close)
    expect(await leaveAll(app)).toEqual([...above, '/home'])
  })
})

test('an answer that comes after the flow has been closed changes nothing', async () => {
  const app = renderRouter(routes, { initialUrl: '/home' })
  for (const path of ['/flow', '/flow/review']) await open(path)
  await go(flow.close)
  await open('/otherFlow')
  // `flow` still belongs to the closed review. Its late calls must not touch the other flow, which
  // is now in front.
  await go(() => flow.showResult(uncheckedHref('/flow/result')))
  await go(flow.close)
  expect(await leaveAll(app)).toEqual(['/otherFlow', '/home'])
})

// With its guard false, the merchant root cannot be entered although its home route is still in
// the tree, so closing has to end on the cardholder's own first screen. The settings also have no
// flow stack around them and no screen beneath.
test('a cardholder who opened the settings by link closes them to the cards screen', async () => {
  const app = renderRouter(
    {
      _layout: routes._layout,
      '(signedIn)/_layout': () => (
        <Stack>
          <Stack.Protected guard={false}>
            <Stack.Screen name="(merchant_root)" />
          </Stack.Protected>
        </Stack>
      ),
      [`${group}/_layout`]: () => <Stack />,
      [`${group}/(root)/home`]: Empty,
      '(signedIn)/(cardholder_root)/_layout': () => <Stack />,
      '(signedIn)/(cardholder_root)/cards': Empty,
      '(signedIn)/settings': Review,
    },
    { initialUrl: '/settings' },
  )
  await go(flow.close)
  expect(app.getPathname()).toBe('/cards')
})
