import { act } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { renderScreen } from '@/testing/renderScreen'
import { loadWhatsNew } from './loadWhatsNew'
import { useAutoPresentWhatsNew } from './useAutoPresentWhatsNew'

function Home() {
  useAutoPresentWhatsNew()
  return null
}

test('on iOS, home waits until a flow that the user may have just closed has slid away', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  await loadWhatsNew(null)
  await loadWhatsNew({ title: 'New', whatsNewItems: [{ itemId: 'a', title: 'Reports', body: '' }] })
  const app = await renderScreen(<Home />, { at: '/home' })
  expect(app.pathname()).toBe('/home')
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(app.pathname()).toBe('/whatsNew')
})
