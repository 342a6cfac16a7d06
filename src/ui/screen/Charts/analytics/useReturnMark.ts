import { useEffect, useLayoutEffect, useState } from 'react'
import { AppState } from 'react-native'
import { createReturnMark, type ReturnMark } from './createReturnMark'

export function useReturnMark(screenFocused: boolean, enabled: boolean): ReturnMark {
  const [mark] = useState(() => createReturnMark(screenFocused, AppState.currentState))
  // Before the effects of the rows, whose requests may start with the return.
  useLayoutEffect(() => mark.seeFocus(screenFocused, enabled), [mark, screenFocused, enabled])
  useEffect(() => {
    const subscription = AppState.addEventListener('change', mark.seeAppState)
    return () => subscription.remove()
  }, [mark])
  return mark
}
