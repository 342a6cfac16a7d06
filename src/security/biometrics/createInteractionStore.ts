import { type BiometricInteractionAction, biometricInteractionReducer } from './biometricInteractionReducer'
import { type BiometricInteractionState, createBiometricInteractionState } from './BiometricInteractionState'

export type InteractionStore = ReturnType<typeof createInteractionStore>

/** Holds the live state. Updates are synchronous, so decisions made between renders read the latest value. */
export function createInteractionStore(appState: string | null) {
  let state: BiometricInteractionState = createBiometricInteractionState(appState)
  let isMounted = false
  const listeners = new Set<() => void>()
  const waiting = new Set<() => void>()
  const wakeAll = () => [...waiting].forEach((wake) => wake())

  return {
    getState: () => state,
    subscribe: (listener: () => void) => {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    dispatch: (action: BiometricInteractionAction): void => {
      state = biometricInteractionReducer(state, action)
      listeners.forEach((notify) => notify())
      wakeAll()
    },
    isMounted: () => isMounted,
    setMounted(mounted: boolean): void {
      isMounted = mounted
      if (!mounted) wakeAll()
    },
    /** Resolves on the next dispatch, on unmount, or after `timeout` ms. The caller must check the state again. */
    nextChange: (timeout?: number) =>
      new Promise<void>((resolve) => {
        const wake = () => {
          clearTimeout(timer)
          waiting.delete(wake)
          resolve()
        }
        const timer = timeout === undefined ? undefined : setTimeout(wake, timeout)
        waiting.add(wake)
      }),
  }
}
