import { act, renderHook } from '@testing-library/react-native'
import { useEffect } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { usePaymentsDeepLink } from './usePaymentsDeepLink'

let mockParams: Record<string, string> = {}
const mockMoves: unknown[] = []
const mockUseEffect = useEffect
jest.mock('@/navigation/useRouteParams', () => ({ useRouteParams: () => mockParams }))
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) => mockUseEffect(effect, [effect]),
}))
jest.mock('@/navigation/router', () => ({
  router: {
    push: (href: { params: object }) => mockMoves.push(href.params),
    setParams: (params: object) => mockMoves.push(params),
  },
}))

beforeEach(() => {
  jest.useFakeTimers()
  mockMoves.length = 0
})
afterEach(() => jest.useRealTimers())

test('a link to a page and a payment is followed once, each parameter cleared before navigating', () => {
  mockParams = { deepLinkSection: 'invoices', deepLinkDetail: 'payment/pi_1' }
  const setIndex = jest.fn()
  const { rerender } = renderHook(() => usePaymentsDeepLink(setIndex))
  expect(mockMoves).toEqual([
    { deepLinkSection: undefined },
    { deepLinkDetail: undefined },
    { paymentId: 'pi_1' },
  ])
  // The screen re-renders with the cleared parameters before the pager has moved.
  mockParams = {}
  rerender({})
  expect(setIndex).not.toHaveBeenCalled()
  act(() => jest.runAllTimers())
  expect(setIndex.mock.calls).toEqual([[1]])
  expect(mockMoves).toHaveLength(3)
})

test('an invalid link does not navigate', () => {
  const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()
  mockParams = { deepLinkSection: 'customers', deepLinkDetail: 'payment/../x' }
  const setIndex = jest.fn()
  renderHook(() => usePaymentsDeepLink(setIndex))
  act(() => jest.runAllTimers())
  expect(setIndex).not.toHaveBeenCalled()
  expect(mockMoves).toEqual([{ deepLinkSection: undefined }, { deepLinkDetail: undefined }])
  expect(warn).toHaveBeenCalledWith('[Deep Link] Ignoring invalid payments detail descriptor')
})
