/*
 * Renders the screen against the real store and loader, with analytics, route params, insets and
 * link opening mocked. The two tests cover both orders of events: content loaded before the screen
 * opens, and after.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { links } from '@/platform/links'
import { loadWhatsNew } from './loadWhatsNew'
import { resetWhatsNew, whatsNewStore } from './whatsNewStore'
import { WhatsNewScreen } from './WhatsNewScreen'

const mockTrack = jest.fn()
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }))
// With no `source` param the screen does not count as opened by home, so it starts the
// presentation itself.
jest.mock('@/navigation/useRouteParams', () => ({ useRouteParams: () => ({}) }))
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }))
jest.mock('@/platform/links', () => ({ links: { open: jest.fn(async () => {}) } }))

test('opened from settings it shows all items, and leaving dismisses it', async () => {
  await loadWhatsNew({
    title: 'New',
    whatsNewItems: [{ itemId: 'a', title: 'Reports', body: 'Read [more](https://a.b/c?d=e)' }],
  })
  const { unmount } = render(<WhatsNewScreen />, { wrapper: ThemeProvider })
  expect(screen.getByText('Reports')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('more'))
  expect(links.open).toHaveBeenCalledWith('https://a.b/c?d=e')
  // Leaving starts an asynchronous dismissal that clears the store only after saving the viewed
  // items; the async act lets it finish before the checks.
  await act(async () => unmount())
  expect(mockTrack.mock.calls.map(([name]) => name as string)).toEqual([
    'whats_new_pop_up.viewed',
    'url_opened',
    'whats_new_pop_up.dismissed',
  ])
  expect(whatsNewStore.getState().visibleWhatsNew).toBeNull()
})

test('opened before the content has loaded, it shows the content when it arrives', async () => {
  // Drops the items left by the previous test, so the screen really starts empty.
  resetWhatsNew()
  render(<WhatsNewScreen />, { wrapper: ThemeProvider })
  await act(() =>
    loadWhatsNew({ title: 'New', whatsNewItems: [{ itemId: 'a', title: 'Reports', body: '' }] }),
  )
  expect(screen.getByText('Reports')).toBeOnTheScreen()
})
