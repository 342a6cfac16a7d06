import { render, screen } from '@testing-library/react-native'
import { launchSplash } from '@/platform/launchSplash'
import { launch } from '../launch/launch'
import { RootLayout } from './RootLayout'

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

test('a start that fails to draw says so, and nothing that stood in for the app covers it', async () => {
  jest.spyOn(console, 'error').mockImplementation() // React tells of the error, too
  const hide = jest.spyOn(launchSplash, 'hide')
  const texts = { lead: '', signIn: '', createAccount: '' }
  launch.set({ ...launch.getState(), landing: { texts, chosen: null } })
  render(<RootLayout />)
  await screen.findByTestId('error-boundary-fallback')
  expect(hide).toHaveBeenCalled()
  expect(launch.getState().landing).toBeNull()
})
