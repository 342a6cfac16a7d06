import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import type { StaticPath } from './href'
import { router } from './router'

/**
 * What a screen draws that cannot show anything. A later step of a flow leads to the first one with it, when the flow's
 * answers are gone: after a reload, or when a link led into the middle.
 *
 * The library's own redirect would put a second home over the first, or leave this screen behind in its tab, and whoever
 * came back to that tab would be sent away again.
 */
export function RedirectTo({ path }: { path: StaticPath }) {
  // A new function would run the effect again.
  useFocusEffect(useCallback(() => router.dismissTo(path), [path]))
  return null
}
