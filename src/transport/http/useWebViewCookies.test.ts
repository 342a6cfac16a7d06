/*
 * Follows the hook from loading to a finished cookie list, which must then keep its identity
 * across renders.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { SecureStorageKeys } from '@/storage/keyNames'
import { updateStorageState } from '@/storage/useStorageState'
import { storeMachineIdentifiers } from './machineIdentifiers'
import { useWebViewCookies } from './useWebViewCookies'

jest.mock('@/platform/secureStore')
// Upper case on purpose: the cookie list lower-cases this value, so cid is expected as abc.
jest.mock('./getLsid', () => ({ getLsid: async () => 'ABC' }))

test('a page waits for its cookies, then gets a stable list', async () => {
  await storeMachineIdentifiers('m1')
  updateStorageState(SecureStorageKeys.sessionID, 'session')
  const { result, rerender } = renderHook(() => useWebViewCookies())
  // The session is already in storage, so hasSession is true at once, while the device identifiers
  // are still being read.
  expect(result.current).toEqual({ cookies: [], isLoading: true, hasSession: true })
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  const { cookies } = result.current
  expect(cookies).toContainEqual({ name: '__Host-session', value: 'session' })
  expect(cookies).toContainEqual({ name: 'machine_identifier', value: 'm1' })
  expect(cookies).toContainEqual({ name: 'cid', value: 'abc' })
  rerender(undefined)
  expect(result.current.cookies).toBe(cookies)
})
