/*
 * Mocks the store link so that it always rejects, then presses the screen's button to check the
 * address, the logged error and that the screen is still shown.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { AppLogger } from '@/observability/AppLogger'
import { links } from '@/platform/links'
import { UpdateRequiredScreen } from './UpdateRequiredScreen'

test("the one way on is the app's page in the store, and a refusal leaves the screen", async () => {
  const refusal = new Error('No store')
  const open = jest.spyOn(links, 'open').mockRejectedValue(refusal)
  const error = jest.spyOn(AppLogger, 'error').mockImplementation()
  render(<UpdateRequiredScreen />, { wrapper: ThemeProvider })
  fireEvent.press(screen.getByRole('button', { name: 'Open Play Store' }))
  expect(open).toHaveBeenCalledWith(
    expect.stringContaining('/store/apps/details?id=com.zorvak.android.tillbook'),
  )
  // The rejection reaches the handler in `openStore` a microtask after the press, so the log call
  // can be checked only after this wait.
  await Promise.resolve()
  expect(error).toHaveBeenCalledWith('[UpdateRequired] Failed to open store URL', refusal)
  expect(screen.getByText('Update required')).toBeTruthy()
})
