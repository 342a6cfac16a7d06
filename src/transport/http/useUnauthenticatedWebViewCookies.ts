import { useMemo } from 'react'
import { useDeviceIdentifiers } from './useDeviceIdentifiers'
import { getWebViewCookies } from './webViewCookies'

/** For the sign-in page, before there is a session. The list is empty while it loads. */
export function useUnauthenticatedWebViewCookies() {
  const device = useDeviceIdentifiers()
  // A new list would load the page again.
  const cookies = useMemo(() => (device ? getWebViewCookies(device) : []), [device])
  return { cookies, isLoading: !device }
}
