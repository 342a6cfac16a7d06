import { useEffect, useState } from 'react'
import { KeyboardEvents } from 'react-native-keyboard-controller'

/** True from the moment the keyboard begins to show until it begins to hide. */
export function useKeyboardWillChange(): boolean {
  const [isShown, setIsShown] = useState(false)
  useEffect(() => {
    const show = KeyboardEvents.addListener('keyboardWillShow', () => setIsShown(true))
    const hide = KeyboardEvents.addListener('keyboardWillHide', () => setIsShown(false))
    return () => {
      show.remove()
      hide.remove()
    }
  }, [])
  return isShown
}
