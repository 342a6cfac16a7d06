/*
 * Runs the hook against mocked route params and checks what it opens, whether it reports a waiting
 * link and whether it logs a warning. The mocked push and setParams write to one shared list,
 * which makes their relative order testable. In each row, the last entry is the argument expected
 * by push, and undefined means that no navigation may happen.
 */
import { renderHook } from '@testing-library/react-native'
import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import { AppLogger } from '@/observability/AppLogger'
import { useHomeDeepLinks } from './useHomeDeepLinks'

jest.mock('@/navigation/useRouteParams', () => ({ useRouteParams: jest.fn() }))
// Focus becomes a plain effect, so the hook acts on mount without a navigator. React is required
// inside the factory because jest hoists mocks above the imports.
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) =>
    jest.requireActual<typeof import('react')>('react').useEffect(effect, [effect]),
}))
jest.mock('@/navigation/router', () => ({ router: { push: jest.fn(), setParams: jest.fn() } }))

const payout = '/(signedIn)/(merchant_root)/createPayout?from=link'
const offer = '/(signedIn)/(merchant_root)/fundryOffer'

// The empty `offerAmount` is filtered out, so only `offerUrl` reaches the offer screen.
test.each([
  ['a modal opens as it is', { deepLinkModal: payout }, payout],
  [
    'an offer link passes its params on',
    { deepLinkModal: offer, offerUrl: 'https://offer.example', offerAmount: '' },
    { pathname: offer, params: { offerUrl: 'https://offer.example' } },
  ],
  ['offer params without a modal open nothing', { offerUrl: 'https://offer.example' }, undefined],
  [
    'a detail opens in the tab',
    { deepLinkDetail: 'payment/py_1' },
    {
      pathname: '/(signedIn)/(merchant_root)/(root)/home/payment/[paymentId]',
      params: { paymentId: 'py_1' },
    },
  ],
  ['an invalid detail path opens nothing', { deepLinkDetail: 'payment/py_1/refund' }, undefined],
])('%s', (_name, params, opened) => {
  const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()
  const order: string[] = []
  jest
    .mocked(router.push)
    .mockReset()
    .mockImplementation(() => void order.push('push'))
  jest
    .mocked(router.setParams)
    .mockReset()
    .mockImplementation(() => void order.push('clear'))
  jest.mocked(useRouteParams).mockReturnValue(params)
  const { result } = renderHook(useHomeDeepLinks)

  expect(jest.mocked(router.push).mock.calls).toEqual(opened ? [[opened]] : [])
  // The params are cleared first, or the link would open again the next time home is focused.
  expect(order).toEqual(opened ? ['clear', 'push'] : 'deepLinkDetail' in params ? ['clear'] : [])
  expect(result.current.isPending).toBe('deepLinkModal' in params || 'deepLinkDetail' in params)
  // Only the invalid detail path should warn: its params are cleared, but nothing is pushed.
  expect(warn.mock.calls.length).toBe(!opened && 'deepLinkDetail' in params ? 1 : 0)
  warn.mockRestore()
})
