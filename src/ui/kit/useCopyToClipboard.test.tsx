/*
 * Checks first the platform rule for the toast, then the hook with the clipboard, toast and
 * haptics replaced by mocks. The hook tests control when and how the clipboard write ends, and
 * look at the order of effects around it.
 */
import { act, renderHook } from '@testing-library/react-native'
import { notificationAsync } from 'expo-haptics'
import showToast from '@/design-system/toast/showToast'
import copyTextToClipboard from '@/platform/copyTextToClipboard'
import { shouldShowInAppCopyToast } from './shouldShowInAppCopyToast'
import { useCopyToClipboard } from './useCopyToClipboard'

jest.mock('@/platform/copyTextToClipboard', () => ({ __esModule: true, default: jest.fn() }))
jest.mock('@/design-system/toast/showToast', () => ({ __esModule: true, default: jest.fn() }))
jest.mock('expo-haptics', () => ({
  notificationAsync: jest.fn(async () => undefined),
  NotificationFeedbackType: { Success: 'success' },
}))

const write = jest.mocked(copyTextToClipboard)
// Clears recorded calls but keeps implementations, so `notificationAsync` still returns the
// promise on which the hook calls `catch`.
beforeEach(() => jest.clearAllMocks())

// 'unknown' parses to NaN, and NaN >= 33 is false, so an unreadable version shows the toast.
test.each([
  ['android', 32, true],
  ['android', 33, false],
  ['android', '33', false],
  ['android', 'unknown', true],
  ['ios', 40, true],
])('on %s %s the app itself confirms a copy: %s', (platform, version, isShown) => {
  expect(shouldShowInAppCopyToast(platform, version)).toBe(isShown)
})

test.each([
  ['Install ID copied', 'Install ID copied', false],
  [{ message: '', sensitive: true }, 'Text copied to clipboard', true],
])('a copy is confirmed once the clipboard has it', async (options, confirmation, sensitive) => {
  // A promise executor runs at once, so `finish` is already the real resolver when the hook is
  // called.
  let finish = () => undefined as void
  write.mockReturnValue(new Promise((resolve) => (finish = resolve)))
  const { result } = renderHook(() => useCopyToClipboard(options))
  // Not awaited yet: the hook runs synchronously up to its first `await`, so the write has started
  // but nothing is confirmed.
  const copying = result.current('4242')
  expect(write).toHaveBeenCalledWith('4242', { sensitive })
  expect(notificationAsync).not.toHaveBeenCalled()
  finish()
  await act(() => copying)
  expect(notificationAsync).toHaveBeenCalledTimes(1)
  expect(showToast).toHaveBeenCalledWith('success', confirmation)
})

test('a failed copy shows no confirmation', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined)
  write.mockRejectedValue(new Error('refused'))
  const { result } = renderHook(() => useCopyToClipboard())
  // This line would throw if the hook let the rejection through.
  await act(() => result.current('4242'))
  expect(log).toHaveBeenCalledTimes(1)
  expect(notificationAsync).not.toHaveBeenCalled()
  expect(showToast).not.toHaveBeenCalled()
})
