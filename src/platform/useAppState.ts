import { useSyncExternalStore } from 'react'
import { AppState, type AppStateStatus } from 'react-native'

function subscribe(notify: () => void) {
  const subscription = AppState.addEventListener('change', notify)
  return () => subscription.remove()
}

/** The current app state: "active" while the app is in the foreground. */
export const useAppState = (): AppStateStatus => useSyncExternalStore(subscribe, () => AppState.currentState)

/** Runs `act` now if the app is in the foreground, and otherwise once when the user returns. */
export function runWhenActive(act: () => void): void {
  if (AppState.currentState === 'active') return act()
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return
    subscription.remove()
    act()
  })
}
