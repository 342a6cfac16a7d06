/*
 * Checks, once for each system, that the update screen names the right store, opens its page and
 * stays up when opening fails.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { AppLogger } from '@/observability/AppLogger'
import { links } from '@/platform/links'
import { UpdateRequiredScreen } from './UpdateRequiredScreen'

// The last column is only a part of the address, since the end of the iOS one depends on
// `appStoreId`.
test.each([
  ['android', 'Play Store', '/store/apps/details?id=com.zorvak.android.tillbook'],
  ['ios', 'App Store', 'itms-apps://'],
] as const)(
  'on %s the only action opens the %s, and the screen stays if that fails',
  async (system, store, page) => {
    // The store is looked up on render and on press, so this must come before both.
    jest.replaceProperty(Platform, 'OS', system)
    const refusal = new Error('No store')
    const open = jest.spyOn(links, 'open').mockRejectedValue(refusal)
    const error = jest.spyOn(AppLogger, 'error').mockImplementation()
    render(<UpdateRequiredScreen />, { wrapper: ThemeProvider })
    fireEvent.press(screen.getByRole('button', { name: `Open ${store}` }))
    expect(open).toHaveBeenCalledWith(expect.stringContaining(page))
    // Gives the rejection time to reach the `catch` in `openStore` before the log is checked.
    await Promise.resolve()
    expect(error).toHaveBeenCalledWith('[UpdateRequired] Failed to open store URL', refusal)
    expect(screen.getByText(`Get the latest version on the ${store}`)).toBeTruthy()
  },
)
