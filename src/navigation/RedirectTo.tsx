import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { router } from './router'

/**
 * What a screen draws that cannot show anything. The library's own redirect would put a second home over the first, or
 * leave this screen behind in its tab, and whoever came back to that tab would be sent away again.
 */
export function RedirectTo({ path }: { path: string }) {
  // A new function would run the effect again.
  useFocusEffect(useCallback(() => router.dismissTo(path), [path]))
  return null
}
