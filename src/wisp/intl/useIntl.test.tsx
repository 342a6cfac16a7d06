/*
 * Checks when `useIntl` returns a new object and what it does without a provider. The reports hook
 * is mocked, so the tests can count what is reported.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'

import { IntlProvider } from './config/IntlProvider'
import { useIntl } from './index'
import { testIntlConfig } from './testIntlConfig'
import type { IntlConfig } from './types'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`. Sharing one object also keeps the reports identical between renders.
 */
const mockReports = { error: jest.fn(), warning: jest.fn() }
jest.mock('@/observability/useReports', () => ({ useReports: () => mockReports }))

test('the object stays the same until the configuration changes', () => {
  // The wrapper reads this variable at each render, so assigning it and rendering again changes
  // the provider's configuration.
  let config: IntlConfig = testIntlConfig('de-DE')
  const wrapper = ({ children }: { children: ReactNode }) => (
    <IntlProvider config={config}>{children}</IntlProvider>
  )
  const { result, rerender } = renderHook(() => useIntl(), { wrapper })
  const first = result.current
  rerender({})
  expect(result.current).toBe(first)
  config = testIntlConfig('de-DE', {}, 'Asia/Tokyo')
  act(() => rerender({}))
  expect(result.current).not.toBe(first)
  // Time 0 is midnight UTC, which is nine in the morning in Tokyo.
  expect(result.current.formatDateTime(0, { style: 'short-time' })).toBe('09:00')
})

test('without a provider it formats in English and reports that once', async () => {
  const first = renderHook(() => useIntl())
  first.rerender({})
  renderHook(() => useIntl())
  expect(first.result.current.formatCurrency(1050, { currency: 'usd' })).toBe('$10.50')
  // Two mounts and a rerender lead to exactly one report.
  expect(mockReports.error.mock.calls).toEqual([
    [expect.objectContaining({ name: 'IntlConfigError' }), { tags: { namespace: 'intl' } }],
  ])
  await expect(first.result.current.setLocale('de-DE')).rejects.toThrow('setLocale was not configured')
})
