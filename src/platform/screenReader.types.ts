import type { View } from 'react-native'

/** A view's native handle; in a browser, its element. */
export type FocusNode = number | HTMLElement

export type ScreenReader = {
  /** Speaks the text, if a screen reader is on. */
  announce: (text: string) => void
  findFocusNode: (view: View) => FocusNode | null
  /** In a browser this also moves the keyboard's focus. */
  setAccessibilityFocus: (node: FocusNode) => void
}
