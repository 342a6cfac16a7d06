/*
 * Checks when home opens What's New by itself, using fake time, a real bottom sheet and the
 * current path as evidence.
 */
import { act } from '@testing-library/react-native'
import { createRef } from 'react'
import { Platform } from 'react-native'
import { renderScreen } from '@/testing/renderScreen'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { loadWhatsNew } from './loadWhatsNew'
import { useAutoPresentWhatsNew } from './useAutoPresentWhatsNew'

const filters = createRef<LumoBottomSheetHandle>()

function Home() {
  useAutoPresentWhatsNew()
  return <LumoBottomSheet ref={filters} />
}

beforeEach(async () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  // This empty load marks the device as initialized. Without it, the next load would be the
  // device's first, its item would count as seen, and home would have nothing to present.
  await loadWhatsNew(null)
  await loadWhatsNew({ title: 'New', whatsNewItems: [{ itemId: 'a', title: 'Reports', body: '' }] })
})

test('on iOS, home waits until a flow that the user may have just closed has slid away', async () => {
  const app = await renderScreen(<Home />, { at: '/home' })
  expect(app.pathname()).toBe('/home')
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(app.pathname()).toBe('/whatsNew')
})

test('while a sheet is open, home waits, because iOS would never show that sheet again', async () => {
  const app = await renderScreen(<Home />, { at: '/home' })
  act(() => filters.current?.present())
  await act(() => jest.advanceTimersByTimeAsync(5000))
  expect(app.pathname()).toBe('/home')
  act(() => filters.current?.dismiss())
  // The first wait lets the sheet finish closing, which re-runs the focus effect; the second
  // covers the delay that this new attempt starts with.
  await act(() => jest.advanceTimersByTimeAsync(300))
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(app.pathname()).toBe('/whatsNew')
})
