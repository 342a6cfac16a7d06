import { useMemo } from 'react'
import { SecureStorageKeys } from '@/storage/keyNames'
import { useStorageState } from '@/storage/useStorageState'
import { useDeviceIdentifiers } from './useDeviceIdentifiers'
import { getWebViewCookies } from './webViewCookies'

/** For the sign-in page, before there is a session. The list is empty while it loads. */
export function useUnauthenticatedWebViewCookies() {
  const device = useDeviceIdentifiers()
  // A new array would reload the page.
  const cookies = useMemo(() => (device ? getWebViewCookies(device) : []), [device])
  return { cookies, isLoading: !device }
}

/** For web pages of a signed-in user. The list is empty while it loads. */
export function useWebViewCookies() {
  const [[isSessionLoading, sessionId]] = useStorageState(SecureStorageKeys.sessionID)
  const [[, authToken]] = useStorageState(SecureStorageKeys.authToken)
  const device = useDeviceIdentifiers()
  const isLoading = isSessionLoading || !device
  // A new array would reload the page.
  const cookies = useMemo(
    () => (isLoading ? [] : getWebViewCookies(device, { sessionId, authToken })),
    [isLoading, device, sessionId, authToken],
  )
  return { cookies, isLoading, hasSession: !isSessionLoading && Boolean(sessionId) }
}
