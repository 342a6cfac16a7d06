/*
 * Piles up screens in a tab's stack, a sibling tab and a flow above the tabs, then checks that one
 * jump shows the wanted path with nothing left to go back to. `go` wraps each move in `act`, so
 * that the next line sees the settled tree.
 */
import { Stack } from 'expo-router'
import { Tabs } from 'expo-router/js-tabs'
import { act, renderRouter } from 'expo-router/testing-library'
import { uncheckedHref } from './href'
import { router } from './router'
import { routeToWithoutBackstack } from './routeToWithoutBackstack'

const Empty = () => null
const group = '(signedIn)/(merchant_root)'
const routes = {
  _layout: () => <Stack />,
  updateRequired: Empty,
  [`${group}/_layout`]: { unstable_settings: { initialRouteName: '(root)' }, default: () => <Stack /> },
  [`${group}/(root)/_layout`]: () => <Tabs />,
  [`${group}/(root)/home/_layout`]: () => <Stack />,
  [`${group}/(root)/home/index`]: Empty,
  [`${group}/(root)/home/payment`]: Empty,
  [`${group}/(root)/payments`]: Empty,
  [`${group}/flow/_layout`]: () => <Stack />,
  [`${group}/flow/index`]: Empty,
  [`${group}/flow/review`]: Empty,
}

const go = (move: () => void) => act(async () => move())

test.each([
  ['/updateRequired', '/updateRequired'],
  [`/${group}/(root)/home`, '/home'],
])('from a nested screen, %s is shown with an empty back stack', async (href, path) => {
  const app = renderRouter(routes, { initialUrl: '/home' })
  for (const earlier of ['/home/payment', '/payments', '/flow', '/flow/review'])
    await go(() => router.push(uncheckedHref(earlier)))
  // Without this check, the last expectation would also pass if the pushes had opened nothing.
  expect(router.canGoBack()).toBe(true)
  // The second case jumps into the first tab, whose own stack holds `payment` by now.
  await go(() => routeToWithoutBackstack(uncheckedHref(href)))
  expect(app.getPathname()).toBe(path)
  expect(router.canGoBack()).toBe(false)
})
