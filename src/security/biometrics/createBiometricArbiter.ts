/*
 * Builds one store and passes it to the runner and the unlock driver, so that all three act on the
 * same state. Callers reach prompts through the actions, while the surrounding component reports
 * mounting and app state changes. Each app state change is dispatched first and only then lets the
 * driver look at the pending unlock again.
 */
import type { BiometricInteractionActions } from './BiometricInteractionContext'
import { biometricBlocksNewReauth, biometricCanInteract } from './BiometricInteractionState'
import { createInteractionRunner } from './createInteractionRunner'
import { createInteractionStore } from './createInteractionStore'
import { createUnlockDriver } from './createUnlockDriver'

/** Coordinates all biometric prompts: which caller may show one, when, and whether the app is locked. */
export function createBiometricArbiter(initialAppState: string | null) {
  const store = createInteractionStore(initialAppState)
  const { getState, dispatch } = store
  const runner = createInteractionRunner(store)
  const driver = createUnlockDriver(store, runner)
  let leavingHost: string | undefined

  const actions: BiometricInteractionActions = {
    ...driver.actions,
    runVerification: (request, operation) => runner.runInteraction(request, operation),
    readAdmission() {
      const { operation, unlock } = getState()
      return {
        operationActive: operation.kind !== 'idle',
        unlock: unlock.kind === 'none' ? null : { intentId: unlock.intentId, generation: unlock.generation },
      }
    },
    canInteract: () => biometricCanInteract(getState()),
    canStartReauth: () => !biometricBlocksNewReauth(getState()),
    attachHost(identity) {
      // Cancels a removal still queued by `detachHost`, whichever host is attaching.
      leavingHost = undefined
      dispatch({ type: 'host-attached', identity })
    },
    reportHostReady: (identity) => dispatch({ type: 'host-ready', identity }),
    detachHost(identity) {
      leavingHost = identity
      // Deferred, because a replacement host attaches within the same tick.
      queueMicrotask(() => {
        // Another host has attached, or a later detach has taken over, so this removal no longer
        // applies.
        if (leavingHost !== identity) return
        leavingHost = undefined
        dispatch({ type: 'host-detached', identity })
      })
    },
    invalidateGeneration: (generation) => dispatch({ type: 'invalidate', generation }),
  }

  return {
    actions,
    getState,
    subscribe: store.subscribe,
    mount(appState: string | null): void {
      store.setMounted(true)
      // Catches up with a change that happened between creation and mounting; an unknown or equal
      // state needs no dispatch.
      if (appState === null || appState === getState().appState) return
      dispatch({ type: 'app-state', appState })
      driver.driveIntent()
    },
    unmount: () => store.setMounted(false),
    handleAppState: (next: string): void => {
      // Both values are read before the dispatch, which overwrites the app state and notifies
      // listeners.
      const previous = getState().appState
      const nativeStepActive = runner.gate.isActive()
      runner.gate.foresee(next)
      dispatch({ type: 'app-state', appState: next })
      // `settle` returns true when only our own prompt had interrupted the app, and the adapter is
      // then not told of the return.
      if (!runner.gate.settle(next)) {
        const operationActive = getState().operation.kind !== 'idle'
        driver.tellAppState({ previous, next, operationActive, nativeStepActive })
      }
      driver.driveIntent()
    },
  }
}
