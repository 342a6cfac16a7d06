/*
 * Tests the secure item functions together with the in-memory mirror that useStorageState reads,
 * over a mocked secure store. The mirror is module state that nothing here resets, so each test
 * works on keys of its own; a key used before would already be loaded and skip the first read.
 */
import { act, renderHook } from '@testing-library/react-native'
import { AppLogger } from '@/observability/AppLogger'
import { secureStore } from '@/platform/secureStore'
import { SecureStorageKeys } from './keyNames'
import { deleteStorageItem, getStorageState, setStorageItemAsync } from './secureItems'
import { secureStoreOptions } from './secureStoreOptions'
import { getStorageStateSnapshot, updateStorageState, useStorageState } from './useStorageState'

jest.mock('@/platform/secureStore')

const { authToken, sessionID, sessionAPIKey, lastKnownUserEmail } = SecureStorageKeys
const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()
const error = jest.spyOn(AppLogger, 'error').mockImplementation()
afterEach(() => jest.clearAllMocks())

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

test('a failed delete overwrites the value with a tombstone that reads as null', async () => {
  await setStorageItemAsync(authToken, 'secret')
  jest.spyOn(secureStore, 'deleteItem').mockRejectedValueOnce(new TypeError('locked'))
  await setStorageItemAsync(authToken, null)
  expect(await secureStore.getItem(authToken, secureStoreOptions)).toBe('__DELETED__')
  expect(await getStorageState(authToken)).toBeNull()
  expect(warn.mock.calls).toEqual([
    [
      '[SecureStore] Delete failed; tombstone persisted',
      { key_kind: authToken, delete_error_kind: 'TypeError' },
    ],
  ])
})

test('a slow write cannot land after the sign-out that deletes the item', async () => {
  // The delay applies to one call, so the inner setItem reaches the store itself instead of
  // waiting again.
  const { setItem } = secureStore
  jest.spyOn(secureStore, 'setItem').mockImplementationOnce(async (...item) => {
    await wait(5)
    await setItem(...item)
  })
  // Not awaited, so the delete below starts while this write is still pending.
  updateStorageState(sessionAPIKey, 'key')
  await deleteStorageItem(sessionAPIKey)
  // Long enough for a write that the delete did not wait for.
  await wait(20)
  expect(await getStorageState(sessionAPIKey)).toBeNull()

  // Setting null fell back to a tombstone above, but deleteStorageItem passes the store's own
  // error on to its caller.
  const refusal = new Error('locked')
  jest.spyOn(secureStore, 'deleteItem').mockRejectedValueOnce(refusal)
  await expect(deleteStorageItem(sessionAPIKey)).rejects.toBe(refusal)
})

test('a screen waits for the first read, then follows the value', async () => {
  await setStorageItemAsync(sessionID, 'sess_1')
  const { result } = renderHook(() => useStorageState(sessionID))
  const [state, setValue] = result.current
  expect(state).toEqual([true, null])
  await act(() => wait(0))
  // toEqual compares functions by identity, so this also checks that the setter is still the same
  // one after the load.
  expect(result.current).toEqual([[false, 'sess_1'], setValue])
  await act(async () => setValue(null))
  expect(result.current).toEqual([[false, null], setValue])
})

test('a value set during the first read wins; a failed read counts as no value', async () => {
  const { result } = renderHook(() => useStorageState(lastKnownUserEmail))
  // The read began when the hook mounted and finds no value; load must drop that null because the
  // mirror is already filled.
  act(() => updateStorageState(lastKnownUserEmail, 'ada@tillbook.test'))
  await act(() => wait(0))
  expect(result.current[0]).toEqual([false, 'ada@tillbook.test'])

  jest.spyOn(secureStore, 'getItem').mockRejectedValueOnce(new Error('locked'))
  renderHook(() => useStorageState('another'))
  await act(() => wait(0))
  // It is null and not undefined, so a failed read ends the loading state too.
  expect(getStorageStateSnapshot('another')).toBeNull()
  expect(error).toHaveBeenCalledWith('[SecureStore] Failed to read value', expect.any(Error), {
    key_kind: 'storage',
  })
})
