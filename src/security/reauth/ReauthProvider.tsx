/*
 * Connects the reauthentication coordinator to React. The coordinator lives outside the render
 * state and notifies a set of listeners, through which the provider rerenders with its published
 * state. Effects mount it, tell it of app and session changes, and drain its queue when something
 * that may hold back a flow has changed.
 */
import { type ReactNode, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { AppState } from 'react-native'
import { ScreenAboveModals } from '@/design-system/modal/useStepAside'
import { onSessionChange } from '@/session/provider/sessionResets'
import {
  useBiometricInteractionActions,
  useBiometricInteractionSnapshot,
} from '../biometrics/BiometricInteractionContext'
import { createReauthCoordinator } from './createReauthCoordinator'
import { ReauthContext, ReauthRequestsContext } from './ReauthContext'

function createCoordinatorStore(readAdmission: Parameters<typeof createReauthCoordinator>[0]) {
  const listeners = new Set<() => void>()
  const coordinator = createReauthCoordinator(readAdmission, () => listeners.forEach((notify) => notify()))
  const subscribe = (listener: () => void) => {
    listeners.add(listener)
    // `void` drops the boolean that `delete` returns.
    return () => void listeners.delete(listener)
  }
  return { ...coordinator, subscribe }
}

/** Mounted once, around everything that sends requests. */
export function ReauthProvider({ children }: { children?: ReactNode }) {
  const { readAdmission } = useBiometricInteractionActions()
  const { blocksNewReauth } = useBiometricInteractionSnapshot()
  // Created once per mount. A different `readAdmission` in a later render is not picked up.
  const [coordinator] = useState(() => createCoordinatorStore(readAdmission))
  const published = useSyncExternalStore(coordinator.subscribe, coordinator.getPublished)
  const { presenterCount, ...state } = published
  const { actions, drainQueue } = coordinator

  // A layout effect, so that the coordinator is mounted before the passive effects of children in
  // the same commit can send requests.
  useLayoutEffect(() => {
    coordinator.mount()
    return coordinator.unmount
  }, [coordinator])

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // Coming back to the app counts as a deliberate action, so refused requests may open the
      // screen again.
      if (state === 'active') actions.noteUserAction(true)
    })
    return () => subscription.remove()
  }, [actions])

  // A queued challenge must not be shown to the next user who signs in.
  useEffect(
    () =>
      onSessionChange((change) => {
        if (change === 'signOut') actions.cancelReauth()
      }),
    [actions],
  )

  // The effect reads none of these values. They are listed as triggers: a change in any of them
  // may let a queued challenge proceed.
  useEffect(
    () => drainQueue(),
    [
      drainQueue,
      blocksNewReauth,
      presenterCount,
      state.presentation,
      state.presentationBlocked,
      state.reauthenticating,
    ],
  )

  // The first context changes with the state. The second gets `actions` alone, which stays the
  // same object, so its consumers do not rerender when a flow starts or ends.
  return (
    <ReauthContext value={{ ...actions, ...state }}>
      <ReauthRequestsContext value={actions}>
        <ScreenAboveModals value={state.presentation !== null}>{children}</ScreenAboveModals>
      </ReauthRequestsContext>
    </ReauthContext>
  )
}
