/*
 * Runs the router against a rendered tree of nested stacks and tabs, and judges each move by the
 * one screen that has focus. Screens print their name and params, `shown` reads that print, and
 * `at` builds the expected one. Where the screens underneath matter, a test goes on with Back, as
 * a leftover or missing screen shows up only there.
 */
import { Stack, useIsFocused, useLocalSearchParams } from 'expo-router'
import { Tabs } from 'expo-router/js-tabs'
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library'
import { Text } from 'react-native'
import { uncheckedHref } from './href'
import { leaveAnyway } from './leaveAnyway'
import { router } from './router'
import { useLeaveGuard } from './useLeaveGuard'
import { openDetail } from './openDetail'

/**
 * Covered screens stay mounted, so one without focus renders nothing. Otherwise several elements
 * would share the test id and `getByTestId` would throw.
 */
const namedScreen = (name: string) =>
  function NamedScreen() {
    const params = useLocalSearchParams()
    return useIsFocused() ? <Text testID="screen">{[name, JSON.stringify(params)]}</Text> : null
  }

/**
 * The name is given twice because expo-router reads the setting when it builds the state for an
 * address, while the navigator itself starts from the prop.
 */
const stack = (initialRouteName: string) => ({
  unstable_settings: { initialRouteName },
  default: () => <Stack initialRouteName={initialRouteName} />,
})

/**
 * Collects what the guard reports, in order. It is never cleared, so the exact lists expected
 * below hold only while a single test opens `HeldScreen`.
 */
const heard: boolean[] = []
function HeldScreen() {
  useLeaveGuard(true, ({ isHeldBack }) => heard.push(isHeldBack))
  return <Text>held</Text>
}

const RowsScreen = () => <Text onPress={() => openDetail('payment', { paymentId: 'pi_1' })}>open</Text>

const group = '(signedIn)/(merchant_root)'
const routes = {
  '(signedIn)/_layout': stack('(merchant_root)'),
  [`${group}/_layout`]: stack('(root)'),
  [`${group}/(root)/_layout`]: { unstable_settings: { initialRouteName: 'home' }, default: () => <Tabs /> },
  [`${group}/(root)/home/_layout`]: stack('index'),
  [`${group}/(root)/home/index`]: namedScreen('home'),
  [`${group}/(root)/home/payment/[paymentId]`]: namedScreen('home payment'),
  [`${group}/(root)/payments/_layout`]: stack('index'),
  [`${group}/(root)/payments/index`]: namedScreen('payments'),
  [`${group}/(root)/payments/payment/[paymentId]`]: namedScreen('payments payment'),
  [`${group}/(root)/payments/payments/index`]: RowsScreen,
  [`${group}/recentActivity/_layout`]: stack('index'),
  [`${group}/recentActivity/index`]: RowsScreen,
  [`${group}/recentActivity/payment/[paymentId]`]: namedScreen('recent payment'),
  [`${group}/flow/_layout`]: stack('index'),
  [`${group}/flow/index`]: namedScreen('flow'),
  [`${group}/flow/review`]: HeldScreen,
  [`${group}/flow/rows`]: RowsScreen,
  [`${group}/flow/result`]: namedScreen('result'),
}

const go = (move: () => void) => act(async () => move())

const shown = () => screen.getByTestId('screen').props.children
/**
 * Both sides are compared as JSON text, so the order of the params counts, and a param that is
 * undefined is the same as none.
 */
const at = (name: string, params: object = {}) => [name, JSON.stringify(params)]

test('navigations open the screen that their href names', async () => {
  renderRouter(routes, { initialUrl: '/home' })
  const paymentPath = '/payments/payment/[paymentId]'

  // The href becomes an address on its way, so the number 5 reaches the screen as the string '5'.
  await go(() => router.push({ pathname: paymentPath, params: { paymentId: 'pi_1', amount: 5 } }))
  expect(shown()).toEqual(at('payments payment', { paymentId: 'pi_1', amount: '5' }))

  // A second screen of the same route is pushed on top.
  await go(() => router.push({ pathname: paymentPath, params: { paymentId: 'pi_2' } }))
  expect(shown()).toEqual(at('payments payment', { paymentId: 'pi_2' }))
  await go(router.back)
  expect(shown()).toEqual(at('payments payment', { paymentId: 'pi_1', amount: '5' }))

  // The tab's first screen is underneath, though it was never shown.
  await go(router.back)
  expect(shown()).toEqual(at('payments'))

  await go(() => router.push(uncheckedHref('/flow?source=home')))
  expect(shown()).toEqual(at('flow', { source: 'home' }))
  // The type argument exists only for the compiler. At run time the change goes to the current
  // screen, which is the flow and not the route named here.
  await go(() => router.setParams<'/whatsNew'>({ source: undefined }))
  expect(shown()).toEqual(at('flow'))
  // The current route is the flow's index, so './result' resolves inside its folder, to
  // /flow/result.
  await go(() => router.push(uncheckedHref('./result')))
  expect(shown()).toEqual(at('result'))
})

test('two quick taps open one screen, and coming back opens it again', async () => {
  renderRouter(routes, { initialUrl: '/payments' })
  // The second push has the same address, comes from the screen just opened, and finds `payments`
  // still open beneath it, so it is dropped. After Back, the current screen is again the one that
  // the last push came from, so the next visit's first push goes through however soon it comes.
  for (const _visit of [1, 2]) {
    await go(() => router.push(uncheckedHref('/flow')))
    await go(() => router.push(uncheckedHref('/flow')))
    expect(shown()).toEqual(at('flow'))
    // Two copies of the flow would look the same as one; only a single Back that lands on
    // `payments` tells them apart.
    await go(router.back)
    expect(shown()).toEqual(at('payments'))
  }
})

test('closing a flow returns to where it was opened, even from a later step', async () => {
  renderRouter(routes, { initialUrl: '/payments' })
  await go(() => router.push({ pathname: '/payments/payment/[paymentId]', params: { paymentId: 'pi_1' } }))
  await go(() => router.push(uncheckedHref('/flow')))
  await go(() => router.push(uncheckedHref('./result')))
  expect(router.canDismiss()).toBe(true)

  await go(() => router.dismissTo(uncheckedHref('/payments/payment/pi_1')))
  expect(shown()).toEqual(at('payments payment', { paymentId: 'pi_1' }))
  // Had `dismissTo` pushed a copy of the payment, Back would show the payment again.
  await go(router.back)
  expect(shown()).toEqual(at('payments'))
})

test('dismissTo leaves neither copies of the screen nor the screens above it', async () => {
  renderRouter(routes, { initialUrl: '/home' })
  const paymentPath = uncheckedHref('/payments/payment/pi_1')

  // From one tab to another.
  await go(() => router.push(paymentPath))
  await go(() => router.dismissTo('/home'))
  expect(shown()).toEqual(at('home'))
  // The tab navigator cannot pop, so `dismissTo` switched tabs and popped the payments stack
  // separately. Going there again shows whether the payment is really gone.
  await go(() => router.navigate('/payments'))
  await go(router.back)
  expect(shown()).toEqual(at('home'))

  // From a flow to the first screen of the tab beneath it.
  await go(() => router.push(paymentPath))
  await go(() => router.push(uncheckedHref('/flow')))
  await go(() => router.dismissTo('/payments'))
  expect(shown()).toEqual(at('payments'))
  await go(router.back)
  expect(shown()).toEqual(at('home'))
})

// Each of the three refused moves reports true exactly once. The last one, inside `leaveAnyway`,
// still reaches the guard but reports false, and it lands on the flow's index because the refused
// `replace` changed nothing.
test('a guarded screen stays, and only a navigation that bypasses guards leaves it', async () => {
  renderRouter(routes, { initialUrl: '/home' })
  await go(() => router.push(uncheckedHref('/flow')))
  await go(() => router.push(uncheckedHref('./review')))

  await go(router.back)
  await go(() => router.replace(uncheckedHref('./result')))
  await go(() => router.dismissTo('/home'))
  screen.getByText('held')
  expect(heard).toEqual([true, true, true])

  await go(() => leaveAnyway(router.back))
  expect(shown()).toEqual(at('flow'))
  expect(heard).toEqual([true, true, true, false])
})

// Both lists render the same component, yet the detail differs: /payments/payments lies in the
// payments tab's stack, and /recentActivity has a stack of its own above the tabs.
test.each([
  ['/payments/payments', 'payments payment'],
  ['/recentActivity', 'recent payment'],
])('a detail opened from %s is pushed in the same stack', async (list, detail) => {
  renderRouter(routes, { initialUrl: '/home' })
  await go(() => router.push(uncheckedHref(list)))
  await go(() => fireEvent.press(screen.getByText('open')))
  expect(shown()).toEqual(at(detail, { paymentId: 'pi_1' }))
  await go(router.back)
  // `getByText` throws when nothing matches, so this line is the check that one Back returns to
  // the list.
  screen.getByText('open')
})

test('a detail opened from a flow is pushed in the tab beneath it', async () => {
  renderRouter(routes, { initialUrl: '/payments' })
  await go(() => router.push(uncheckedHref('/flow')))
  await go(() => router.push(uncheckedHref('./rows')))
  await go(() => fireEvent.press(screen.getByText('open')))
  expect(shown()).toEqual(at('payments payment', { paymentId: 'pi_1' }))
  // The flow has no payment route of its own. Back leads to `payments` and not to the rows, so the
  // flow must not stay open under the detail.
  await go(router.back)
  expect(shown()).toEqual(at('payments'))
})
