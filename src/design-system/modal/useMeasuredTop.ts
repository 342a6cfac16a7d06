import { createContext, useContext } from 'react'
import { getStatusBarHeight } from '@/platform/accessibility'

/** True in the window of a modal. */
export const ModalWindowContext = createContext(false)

/**
 * Where the zero of `measureInWindow` is on the screen. Android measures the app's own window from below the status bar,
 * but a modal's window from the top.
 */
export function useMeasuredTop(): number {
  return useContext(ModalWindowContext) ? 0 : getStatusBarHeight()
}
