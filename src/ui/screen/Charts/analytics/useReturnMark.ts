import { useEffect, useLayoutEffect, useState } from 'react'
import { AppState, type AppStateStatus } from 'react-native'

export type ReturnMark = {
  /** Returns whether the user came back since the last call, and clears the mark. */
  take: () => boolean
  seeFocus: (isFocused: boolean, isEnabled: boolean) => void
  seeAppState: (state: AppStateStatus) => void
}

/** Detects that the user returned to a screen, from another screen or from the background. */
export function createReturnMark(focusedAtFirst: boolean, stateAtFirst: AppStateStatus): ReturnMark {
  let hasReturned = false
  let wasEnabled = false
  let wasFocused = focusedAtFirst
  let hasBeenFocused = false
  let appState = stateAtFirst
  return {
    take: () => {
      const taken = hasReturned
      hasReturned = false
      return taken
    },
    seeFocus: (isFocused, isEnabled) => {
      if (isFocused && !wasFocused && hasBeenFocused && isEnabled) hasReturned = true
      hasBeenFocused ||= isFocused
      wasFocused = isFocused
      wasEnabled = isEnabled
    },
    seeAppState: (state) => {
      if (state === 'active' && appState !== 'active' && wasFocused && wasEnabled) hasReturned = true
      appState = state
    },
  }
}

export function useReturnMark(screenFocused: boolean, enabled: boolean): ReturnMark {
  const [mark] = useState(() => createReturnMark(screenFocused, AppState.currentState))
  // A layout effect, so that it runs before the rows' effects, which may start requests on the return.
  useLayoutEffect(() => mark.seeFocus(screenFocused, enabled), [mark, screenFocused, enabled])
  useEffect(() => {
    const subscription = AppState.addEventListener('change', mark.seeAppState)
    return () => subscription.remove()
  }, [mark])
  return mark
}
