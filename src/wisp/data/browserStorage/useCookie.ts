/*
 * Mirrors one cookie in React state. A write goes through `cookieStore`, whose event makes the
 * subscribed hooks read their own cookies again, so components that use the same cookie stay in
 * step.
 */
import { useCallback, useEffect, useState } from 'react'
import { useReports } from '@/observability/useReports'
import { cookieStore } from './adapters'
import type { CookieOptions } from './BrowserStorage'
import { useConfiguredStorage } from './useBrowserStorage'

export function useCookie(name: string) {
  const storage = useConfiguredStorage()
  const reports = useReports()
  // Undefined if the cookie is absent or could not be read.
  const [value, setValue] = useState(() => cookieStore.get(storage, name, reports))
  useEffect(() => {
    // The event does not say which cookie changed, so read this one again.
    const listener = () => setValue(cookieStore.get(storage, name, reports))
    cookieStore.subscribe(storage, listener)
    return () => cookieStore.unsubscribe(storage, listener)
  }, [storage, name, reports])
  // Options apply to this one write and are not remembered.
  const set = useCallback(
    (next: string, options?: CookieOptions) => cookieStore.set(storage, name, next, reports, options),
    [storage, name, reports],
  )
  return [value, set] as const
}
