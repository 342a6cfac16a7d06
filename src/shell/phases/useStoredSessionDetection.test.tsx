/*
 * Tests which action the stored-session check dispatches and what it leaves in storage. A test
 * fills the storage, fakes the current installation time and renders the hook, then waits for the
 * dispatch, which comes only after several asynchronous reads. The last table covers the
 * situations in which the check must not start at all.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { installation } from '@/platform/installation'
import { SecureStorageKeys } from '@/storage/keyNames'
import { getStorageState, setStorageItemAsync } from '@/storage/secureItems'
import { useStoredSessionDetection } from './useStoredSessionDetection'

jest.mock('@/platform/secureStore')
jest.mock('@/platform/installation', () => ({ installation: { getTime: jest.fn() } }))

const now = '2026-05-01T08:00:00.000Z'
const before = '2025-01-01T08:00:00.000Z'
const { lastSeenInstallationTime, lastKnownUserEmail, storedSessionPromptRolloutStatus } = SecureStorageKeys

/**
 * Sets all three keys, so nothing is left over from the case before.
 */
async function store(time: string | null, email: string | null, status: string | null) {
  await setStorageItemAsync(lastSeenInstallationTime, time)
  await setStorageItemAsync(lastKnownUserEmail, email)
  await setStorageItemAsync(storedSessionPromptRolloutStatus, status)
}

const noMismatch = { type: 'STORED_SESSION_NO_MISMATCH' }
const detected = { type: 'STORED_SESSION_DETECTED', email: 'ada@example.com' }

// A reset, unlike a clear, also removes the rejection that one of the tests installs.
beforeEach(() => jest.mocked(installation.getTime).mockReset().mockResolvedValue(new Date(now)))

// Only the first row meets every condition: another installation time, the prompt enabled and a
// known email. The other rows each change one of these values.
test.each([
  ['another installation', before, 'ada@example.com', 'enabled', detected],
  ['the same installation', now, 'ada@example.com', 'enabled', noMismatch],
  ['another installation, prompt not rolled out', before, 'ada@example.com', 'disabled', noMismatch],
  ['another installation, nobody known', before, null, 'enabled', noMismatch],
  ['no installation remembered', null, 'ada@example.com', 'enabled', noMismatch],
  ['an empty time', '', 'ada@example.com', 'enabled', noMismatch],
])('%s', async (_name, time, email, status, action) => {
  await store(time, email, status)
  const dispatch = jest.fn()
  renderHook(() => useStoredSessionDetection(dispatch, false, true, 'loading_session'))
  await waitFor(() => expect(dispatch).toHaveBeenCalledWith(action))
  expect(dispatch).toHaveBeenCalledTimes(1)
  // Where no time was remembered, the current one must now be stored. A remembered time stays, so
  // `before` is still there after a mismatch. The hook writes before it dispatches, so the value
  // can be read at once.
  expect(await getStorageState(lastSeenInstallationTime)).toBe(time || now)
})

test('an interrupted check runs again while the phase waits for it', async () => {
  await store(before, 'ada@example.com', 'enabled')
  const [first, second] = [jest.fn(), jest.fn()]
  const { rerender } = renderHook(
    ({ dispatch }: { dispatch: jest.Mock }) =>
      useStoredSessionDetection(dispatch, false, true, 'loading_session'),
    { initialProps: { dispatch: first } },
  )
  // `dispatch` is a dependency of the effect, so the new one cancels the first check while it is
  // still reading and starts a second.
  rerender({ dispatch: second })
  await waitFor(() => expect(second).toHaveBeenCalledWith(detected))
  expect(first).not.toHaveBeenCalled()
})

test('the app still starts when the installation time is unavailable', async () => {
  jest.mocked(installation.getTime).mockRejectedValue(new Error('unavailable'))
  const dispatch = jest.fn()
  renderHook(() => useStoredSessionDetection(dispatch, false, true, 'loading_session'))
  await waitFor(() => expect(dispatch).toHaveBeenCalledWith(noMismatch))
})

// The user is logged in throughout, and each row has a single reason not to check: loading
// credentials, the wrong phase or a completed check.
test.each([
  ['while the credentials load', true, 'loading_session', false],
  ['before the unlock', false, 'awaiting_biometric', false],
  ['after a sign-in, which has counted it as done', false, 'loading_session', true],
] as const)('nothing is checked %s', (_name, isLoading, kind, isComplete) => {
  const dispatch = jest.fn()
  renderHook(() => useStoredSessionDetection(dispatch, isLoading, true, kind, isComplete))
  // The effect would call `getTime` synchronously, so this needs no waiting.
  expect(installation.getTime).not.toHaveBeenCalled()
  expect(dispatch).not.toHaveBeenCalled()
})
