import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import type { StaticPath } from './href'
import { router } from './router'

/**
 * Rendered by a screen that has nothing to show. A later step of a flow uses it to return to the first step when the
 * flow's state is missing: after a reload, or when a link opened the middle of the flow.
 *
 * expo-router's `Redirect` would push a second home screen, or leave this screen in its tab, where it would redirect
 * again every time the user returned to that tab.
 */
export function RedirectTo({ path }: { path: StaticPath }) {
  // A new function would run the effect again.
  useFocusEffect(useCallback(() => router.dismissTo(path), [path]))
  return null
}
