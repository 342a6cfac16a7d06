import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { router } from './router'

/**
 * What a later step of a flow draws when the flow's answers are gone: after a reload, or when a link led into the middle.
 */
export function ReturnToFirstStep({ path }: { path: string }) {
  // A new function would run the effect again.
  useFocusEffect(useCallback(() => router.dismissTo(path), [path]))
  return null
}
