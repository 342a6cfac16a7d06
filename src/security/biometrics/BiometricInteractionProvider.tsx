import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { BiometricInteractionContext } from './BiometricInteractionContext'
import {
  biometricBlocksInput,
  biometricBlocksNewReauth,
  hasBiometricUnlockIntent,
} from './BiometricInteractionState'
import { createBiometricArbiter } from './createBiometricArbiter'

/** Mounted once, around everything that may ask for biometrics. */
export function BiometricInteractionProvider({ children }: { children?: ReactNode }) {
  const [arbiter] = useState(() => createBiometricArbiter(AppState.currentState))
  const state = useSyncExternalStore(arbiter.subscribe, arbiter.getState)

  // A layout effect, so that it runs before the children's effects, which may already request a prompt.
  useLayoutEffect(() => {
    const subscription = AppState.addEventListener('change', arbiter.handleAppState)
    arbiter.mount(AppState.currentState)
    return () => {
      subscription.remove()
      arbiter.unmount()
    }
  }, [arbiter])

  const snapshot = {
    operation: state.operation,
    unlock: state.unlock,
    host: state.host,
    blocksInput: biometricBlocksInput(state),
    blocksNewReauth: biometricBlocksNewReauth(state),
    hasUnlockIntent: hasBiometricUnlockIntent(state),
  }
  return (
    <BiometricInteractionContext value={{ snapshot, actions: arbiter.actions }}>
      {children}
    </BiometricInteractionContext>
  )
}
