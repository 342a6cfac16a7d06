/*
 * Passes announcements and focus changes to React Native's accessibility API.
 */
import { AccessibilityInfo, findNodeHandle } from 'react-native'
import type { ScreenReader } from './screenReader.types'

/**
 * Queued, so it waits for current speech instead of interrupting it.
 */
export const announce: ScreenReader['announce'] = (text) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })

export const findFocusNode: ScreenReader['findFocusNode'] = (view) => findNodeHandle(view)

export const setAccessibilityFocus: ScreenReader['setAccessibilityFocus'] = (node) => {
  // Narrows the shared type, which also allows a browser's element.
  if (typeof node === 'number') AccessibilityInfo.setAccessibilityFocus(node)
}
