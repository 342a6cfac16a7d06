import { useFocusEffect, useNavigation } from 'expo-router'
import type { BottomTabNavigationProp } from 'expo-router/js-tabs'
import { type RefObject, useCallback, useEffect, useRef } from 'react'
import { Keyboard, type TextInput } from 'react-native'
import { useLatest } from '@/utils/useLatest'

type InputRef = RefObject<TextInput | null>

/** Lets the screen's transition begin first. */
const focusDelayMs = 100

/** Focuses an empty field on the first visit, and afterwards only a field that had the focus when the user left. */
export function useSearchInputFocus(input: InputRef, value: string, autoFocus = true): void {
  const latestValue = useLatest(value)
  /** Undefined until the screen first loses focus. */
  const wasFocused = useRef<boolean | undefined>(undefined)
  // Memoized: a new callback counts as leaving the screen, and would close the keyboard.
  useFocusEffect(
    useCallback(() => {
      const isDue = wasFocused.current ?? (autoFocus && latestValue.current === '')
      const timer = isDue ? setTimeout(() => input.current?.focus(), focusDelayMs) : undefined
      return () => {
        clearTimeout(timer)
        wasFocused.current = input.current?.isFocused() ?? false
        Keyboard.dismiss()
      }
    }, [input, autoFocus, latestValue]),
  )
}

/** Focuses the field when the search tab is pressed while this screen is already in front. */
export function useFocusSearchOnTabReselect(input: InputRef, isEnabled: boolean): void {
  const navigation = useNavigation()
  useEffect(() => {
    if (!isEnabled) return undefined
    const tab = navigation.getParent<BottomTabNavigationProp<Record<string, undefined>> | undefined>()
    return tab?.addListener('tabPress', () => {
      if (navigation.isFocused()) input.current?.focus()
    })
  }, [input, isEnabled, navigation])
}
