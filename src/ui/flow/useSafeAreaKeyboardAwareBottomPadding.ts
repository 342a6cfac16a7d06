import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useKeyboardWillChange } from './useKeyboardWillChange'

/** The bottom safe area inset, or 0 while the keyboard covers it. */
export function useSafeAreaKeyboardAwareBottomPadding(): number {
  const { bottom } = useSafeAreaInsets()
  return useKeyboardWillChange() ? 0 : bottom
}
