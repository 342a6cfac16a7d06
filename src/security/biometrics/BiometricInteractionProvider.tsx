import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { AppState, type AppStateStatus } from 'react-native'
import { todayWidget } from '@/platform/todayWidget'
import { BiometricInteractionContext } from './BiometricInteractionContext'
import {
  biometricBlocksInput,
  biometricBlocksNewReauth,
  hasBiometricUnlockIntent,
} from './BiometricInteractionState'
import { createBiometricArbiter } from './createBiometricArbiter'

type Props = {
  /** For the set-up of a widget: a second root, in front of the app's. */
  isWidgetSetUp?: boolean
  children?: ReactNode
}

/** Mounted once in each root, around everything that may ask for biometrics. */
export function BiometricInteractionProvider({ isWidgetSetUp = false, children }: Props) {
  const [arbiter] = useState(() => createBiometricArbiter(AppState.currentState))
  const state = useSyncExternalStore(arbiter.subscribe, arbiter.getState)

  // A layout effect, so that it runs before the children's effects, which may already request a prompt.
  useLayoutEffect(() => {
    // Behind the set-up the app stays in the background, or its lock would prompt there, too.
    const judge = (state: AppStateStatus) =>
      !isWidgetSetUp && todayWidget.isSetUpInFront() ? 'background' : state
    const subscription = AppState.addEventListener('change', (state) => arbiter.handleAppState(judge(state)))
    arbiter.mount(judge(AppState.currentState))
    return () => {
      subscription.remove()
      arbiter.unmount()
    }
  }, [arbiter, isWidgetSetUp])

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
