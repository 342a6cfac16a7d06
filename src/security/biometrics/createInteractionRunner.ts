/*
 * Takes an operation from admission through waiting for the host and the foreground to its native
 * steps, and always ends it with a `finish` action. Ownership is checked again after the waits,
 * because a login change or an unmount can happen during any of them. For an unlock, the result or
 * the error is turned into a verdict that travels with `finish`, so that the operation and the
 * unlock change in a single dispatch.
 */
import { randomUUID } from 'expo-crypto'
import { Platform } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import type { UnlockVerdict } from './biometricInteractionReducer'
import { type InteractionRequest, isSameIntent } from './BiometricInteractionState'
import {
  BiometricInteractionBusyError,
  BiometricOperationCancelledError,
  BiometricPreparationError,
  isExpectedError,
} from './biometricErrors'
import type { IntentKey, InteractionOwner, InteractionPurpose, NativeSteps } from './contracts'
import type { InteractionStore } from './createInteractionStore'
import { createNativeStepGate } from './createNativeStepGate'
import { performBiometricAuth } from './performBiometricAuth'

/** How long the overlay may take to appear. Time in the background does not count. */
const preparationBudget = 5000

type Asked = { owner: InteractionOwner; purpose: InteractionPurpose }

/** The extra steps of an operation that unlocks the app. */
export type UnlockTask<Result> = {
  intent: IntentKey
  /** Checks again that a prompt is still needed; throws if not. */
  confirm: () => void
  judge: (result: Result) => UnlockVerdict
}

/** Runs one biometric operation at a time. */
export function createInteractionRunner(store: InteractionStore) {
  const { getState, dispatch, nextChange, isMounted } = store
  const gate = createNativeStepGate(store)

  function assertOwnerCurrent(owner: InteractionOwner): void {
    // The owner's own check may be narrower than the login, so the generation is compared as well.
    const isCurrent = isMounted() && owner.isCurrent() && owner.generation === getState().generation
    if (!isCurrent) throw new BiometricOperationCancelledError()
  }

  function assertRequestCurrent(owner: InteractionOwner, request: InteractionRequest): void {
    assertOwnerCurrent(owner)
    const { operation } = getState()
    const isLive = operation.kind !== 'idle' && operation.request.id === request.id
    // An invalidated operation still has its id in the state while it runs, so the flag must be
    // tested separately.
    if (!isLive || (operation.kind === 'running' && operation.invalidated)) {
      throw new BiometricOperationCancelledError()
    }
  }

  function assertAdmitted(owner: InteractionOwner, intent: IntentKey | undefined): void {
    assertOwnerCurrent(owner)
    const { operation, unlock } = getState()
    if (operation.kind !== 'idle') throw new BiometricInteractionBusyError()
    // A pending app unlock takes priority over any other prompt.
    if (!intent && unlock.kind !== 'none') throw new BiometricInteractionBusyError()
    // The intent was cleared or replaced before its operation began.
    if (intent && !isSameIntent(unlock, intent)) throw new BiometricOperationCancelledError()
  }

  async function awaitHostPreparation(assertCurrent: () => void): Promise<void> {
    let budget = preparationBudget
    let checkedAt = performance.now()
    // Holds the app state of the interval being measured, not the latest one. After 4000 ms in the
    // foreground, a move to the background still deducts those 4000 and leaves 1000.
    let { appState } = getState()
    while (!getState().host.ready) {
      assertCurrent()
      const now = performance.now()
      if (appState !== 'background') budget -= now - checkedAt
      checkedAt = now
      ;({ appState } = getState())
      if (budget <= 0) throw new BiometricPreparationError()
      // In the background there is no timeout; otherwise the wait ends when the budget does.
      await nextChange(appState === 'background' ? undefined : budget)
    }
    while (getState().appState !== 'active') {
      assertCurrent()
      await nextChange()
    }
  }

  async function runInteraction<Result>(
    { owner, purpose }: Asked,
    operation: (steps: NativeSteps) => Promise<Result>,
    unlock?: UnlockTask<Result>,
  ): Promise<Result> {
    // Nothing is awaited between this check and the `admit` dispatch, so two calls in one tick
    // cannot both pass.
    assertAdmitted(owner, unlock?.intent)
    const request: InteractionRequest = { id: randomUUID(), generation: owner.generation, purpose }
    const assertCurrent = () => assertRequestCurrent(owner, request)
    const runStep = <Value>(step: () => Promise<Value>) => gate.runNativeStep(request, assertCurrent, step)
    dispatch({ type: 'admit', request })

    let unlockOutcome: UnlockVerdict | undefined
    let failure: unknown
    try {
      await awaitHostPreparation(assertCurrent)
      // The last wake-up may have come from an unmount or a new login, and the loops exit without
      // checking again.
      assertCurrent()
      unlock?.confirm()
      dispatch({ type: 'start', requestId: request.id })
      // Native steps are refused until the gate is open for this request id, and again once it is
      // closed.
      gate.open(request.id)
      const result = await operation({
        authenticate: () => runStep(performBiometricAuth),
        runProtectedRead: runStep,
        runProtectedWrite: runStep,
      })
      unlockOutcome = unlock?.judge(result)
      return result
    } catch (error) {
      failure = error
      unlockOutcome = unlock && judgeFailure(unlock.intent, error)
      throw error
    } finally {
      // Runs even if preparation failed and the gate never opened; closing with an id that is not
      // open has no effect.
      gate.close(request.id)
      dispatch({ type: 'finish', requestId: request.id, unlockOutcome })
      if (failure instanceof BiometricPreparationError) {
        AppLogger.error('[BiometricInteraction] Preparation failed', {
          platform: Platform.OS,
          purpose,
          reason: 'acknowledgement_timeout',
        })
      }
    }
  }

  function judgeFailure(intent: IntentKey, error: unknown): UnlockVerdict | undefined {
    // The login has changed, so the failure says nothing about the current one.
    if (getState().generation !== intent.generation) return undefined
    if (error instanceof BiometricPreparationError)
      return { ...intent, kind: 'failed', reason: 'preparation' }
    // An expected error gives no verdict, which leaves the intent as it is instead of marking it
    // failed.
    return isExpectedError(error) ? undefined : { ...intent, kind: 'failed', reason: 'verification' }
  }

  return { runInteraction, gate }
}

export type InteractionRunner = ReturnType<typeof createInteractionRunner>
