/*
 * Pins the order in which a sign-in reaches secure storage, by recording the keys passed to the
 * mocked store.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { secureStore } from '@/platform/secureStore'
import { SecureStorageKeys } from '@/storage/keyNames'
import { useCredentials } from './useCredentials'

jest.mock('@/platform/secureStore')

test('the API key, which means signed in, is written after the session id', async () => {
  const setItem = jest.spyOn(secureStore, 'setItem')
  const { result } = renderHook(useCredentials)
  await waitFor(() => expect(result.current.isLoadingCredentials).toBe(false))
  await act(async () => result.current.setCredentials('sk_session_1', 'sess_1'))
  const { sessionID, sessionAPIKey } = SecureStorageKeys
  // The list must match exactly: the omitted auth token may not cause a `setItem` call of its own.
  expect(setItem.mock.calls.map(([key]) => key)).toEqual([sessionID, sessionAPIKey])
})
