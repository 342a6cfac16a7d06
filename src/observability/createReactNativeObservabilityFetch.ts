import { networkFetch } from '@/platform/network'
import type { ObservabilityFetch } from './sendSoon'

/** A fetch that sets the app's Origin and User-Agent. Never rejects: resolves to undefined on failure. */
export function createReactNativeObservabilityFetch(getUserAgent: () => string): ObservabilityFetch {
  return async (url, options) => {
    try {
      const headers = new Headers(options?.headers)
      headers.set('Origin', 'zorvak-tillbook-android')
      headers.set('User-Agent', getUserAgent())
      return await networkFetch(url, { ...options, headers })
    } catch {
      return undefined
    }
  }
}
