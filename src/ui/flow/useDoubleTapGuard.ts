import { useIsFocused } from 'expo-router'
import { useModalPresentation } from '@/design-system/modal/modalPresentation'
import { useTouchPause } from '@/platform/touchPause'
import { doubleTapPause } from '@/platform/touchPause.types'

/**
 * Props for the view that holds a page's main button. The second tap of a double tap lands on what the first one opened
 * or uncovered: Android blocks no touches while screens change.
 */
export function useDoubleTapGuard(): object {
  const isFocused = useIsFocused()
  const { hasPresentedModal } = useModalPresentation()
  return useTouchPause(doubleTapPause, isFocused && !hasPresentedModal)
}
