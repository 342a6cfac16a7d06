import { type BiometricInteractionAction, biometricInteractionReducer } from './biometricInteractionReducer'
import { type BiometricInteractionState, createBiometricInteractionState } from './BiometricInteractionState'

export type InteractionStore = ReturnType<typeof createInteractionStore>

/** The live state. It changes at once, so that every decision between two renders reads the newest. */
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
    /** Waits until anything happens, at most for `timeout` milliseconds. The caller looks again what it was. */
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
