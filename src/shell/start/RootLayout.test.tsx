/*
 * Makes the whole provider tree throw while rendering, and checks that the root layout's error
 * boundary shows its fallback and uncovers it.
 */
import { render, screen } from '@testing-library/react-native'
import { launchSplash } from '@/platform/launchSplash'
import { RootLayout } from './RootLayout'

// Fonts and migration succeed at once, because the layout shows only the splash shell, outside the
// boundary, until both are done.
jest.mock('expo-font', () => ({ useFonts: () => [true, null] }))
jest.mock('expo-router', () => ({ useNavigationContainerRef: () => null }))
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }))
jest.mock('./completeMigrationBeforeSessionMount', () => ({
  completeMigrationBeforeSessionMount: async () => undefined,
}))
jest.mock('./AppProviders', () => ({
  AppProviders: () => {
    throw new Error('broken')
  },
}))

test('a render error at start-up shows the fallback and hides the launch splash', async () => {
  jest.spyOn(console, 'error').mockImplementation() // React also logs the error
  const hide = jest.spyOn(launchSplash, 'hide')
  render(<RootLayout />)
  // The migration mock still resolves asynchronously, so the fallback has to be awaited.
  await screen.findByTestId('error-boundary-fallback')
  expect(hide).toHaveBeenCalled()
})
