import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useKeyboardWillChange } from './useKeyboardWillChange'

/** The phone's own controls need room at the bottom only while no keyboard lies over them. */
export function useSafeAreaKeyboardAwareBottomPadding(): number {
  const { bottom } = useSafeAreaInsets()
  return useKeyboardWillChange() ? 0 : bottom
}
