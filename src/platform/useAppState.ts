import { useSyncExternalStore } from 'react'
import { AppState, type AppStateStatus } from 'react-native'

function subscribe(notify: () => void) {
  const subscription = AppState.addEventListener('change', notify)
  return () => subscription.remove()
}

/** Whether the phone shows the app: "active" while it does. */
export const useAppState = (): AppStateStatus => useSyncExternalStore(subscribe, () => AppState.currentState)
