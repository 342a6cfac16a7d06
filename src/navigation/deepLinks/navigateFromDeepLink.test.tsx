/*
 * Runs deep-link navigation against a rendered payments tab and checks the path that results. The
 * first tests send a detail descriptor through `navigateFromDeepLink` and let the tab's hook open
 * it. The last one covers `closeFlows`, which delays its caller on iOS while a modal slides away.
 */
import { act } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { renderScreen } from '@/testing/renderScreen'
import { uncheckedHref } from '../href'
import { router } from '../router'
import { useRouteParams } from '../useRouteParams'
import { closeFlows, navigateFromDeepLink } from './navigateFromDeepLink'
import { linkRoutes } from './parseDeepLink'
import { useDeepLinkDetail } from './useDeepLinkDetail'

function PaymentsTab() {
  useDeepLinkDetail('payments', useRouteParams('/payments').deepLinkDetail)
  return null
}

/**
 * The link goes to the tab's list route; the detail travels as a param, and the tab opens it.
 */
const openDetail = (deepLinkDetail: string) =>
  act(async () => navigateFromDeepLink({ pathname: linkRoutes.payments, params: { deepLinkDetail } }))

test.each([
  ['its own tab', []],
  ['another tab', ['/balances']],
  ['a modal over another tab, with a detail left open', ['/payments/payment/pi_0', '/balances', '/settings']],
])('from %s, a link reaches a tab that is already mounted, once', async (_name, visited) => {
  const app = await renderScreen(<PaymentsTab />, { at: '/payments' })
  for (const path of visited) await act(async () => router.navigate(uncheckedHref(path)))
  await openDetail('payment/pi_1')
  expect(app.pathname()).toBe('/payments/payment/pi_1')
  // Going back must stay on the list. If the param were acted on again, the detail would reopen
  // here.
  await act(async () => router.back())
  expect(app.pathname()).toBe('/payments')
})

test('a tab receives its params still percent-encoded, so an encoded id is refused', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const app = await renderScreen(<PaymentsTab />, { at: '/payments' })
  await openDetail('payment/pi%201')
  expect(app.pathname()).toBe('/payments')
  expect(warn.mock.calls.flat()).toContain('[Deep Link] Ignoring invalid payments detail descriptor')
})

test.each<[typeof Platform.OS, string, string]>([
  ['ios', '/settings', 'closes it and waits until it has slid away'],
  ['ios', '/balances', 'does not wait'],
  ['android', '/settings', 'does not wait'],
])('on %s, a link that arrives at %s %s', async (system, path, outcome) => {
  const app = await renderScreen(<PaymentsTab />, { at: '/payments' })
  await act(async () => router.navigate(uncheckedHref(path)))
  jest.replaceProperty(Platform, 'OS', system)
  // Installed after rendering and navigating, so that those still run on real time.
  jest.useFakeTimers()
  const goOn = jest.fn()
  // `void` keeps `act` from waiting for the promise, which cannot settle until the fake clock is
  // moved on.
  await act(async () => void closeFlows().then(goOn))
  const waits = outcome !== 'does not wait'
  // When it waits, the modal has already left the path but the caller has not gone on. Otherwise
  // the path is untouched and the caller has gone on at once.
  expect([app.pathname(), goOn.mock.calls.length]).toEqual(waits ? ['/payments', 0] : [path, 1])
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(goOn).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
