/*
 * Carries a pending unlock intent from the interaction store to an outcome: cleared without a
 * prompt, accepted after a verification, or failed. Requests, retries, a newly bound adapter and
 * eligibility changes all lead to `driveUnlock`, which lets the policy decide and hands a
 * challenge to the runner. The task given along consults the policy again, since the answer may
 * change while the prompt is prepared or shown. The store owns the intent; the closure keeps just
 * the bound adapter, the running drive and a flag for another pass. Without an adapter an intent
 * stays pending until one is bound.
 */
import { randomUUID } from 'expo-crypto'
import { AppLogger } from '@/observability/AppLogger'
import { mustPerformBiometricAuth } from '../reauth/biometricRules'
import { BiometricOperationCancelledError, isExpectedError } from './biometricErrors'
import type { BiometricInteractionActions } from './BiometricInteractionContext'
import { isSameIntent, type UnlockIntent } from './BiometricInteractionState'
import type { AppStateChange, IntentKey, UnlockAdapter, UnlockOutcome } from './contracts'
import type { InteractionRunner, UnlockTask } from './createInteractionRunner'
import type { InteractionStore } from './createInteractionStore'
import { evaluateUnlockPolicy, type UnlockDecision } from './evaluateUnlockPolicy'

type Actions = Pick<
  BiometricInteractionActions,
  | 'requestUnlock'
  | 'retryUnlock'
  | 'reconcileSatisfiedWarmUnlock'
  | 'bindUnlockAdapter'
  | 'notifyUnlockEligibilityChanged'
>

/** Resolves a pending unlock intent, with or without a prompt. */
export function createUnlockDriver(
  { getState, dispatch, isMounted }: InteractionStore,
  runner: InteractionRunner,
) {
  let adapter: UnlockAdapter | null = null
  // The running challenge, shared with callers that arrive meanwhile, so that two prompts never
  // run side by side. Undefined while none runs.
  let drive: Promise<boolean> | undefined
  // Set when something changes during a drive, whose decision may then be stale.
  let mustDriveAgain = false

  function report(
    { intentId, generation, origin, trigger }: UnlockIntent,
    kind: UnlockOutcome['kind'],
  ): void {
    // The outcome goes to the adapter bound at this moment, which need not be the one that
    // verified. With none bound it is dropped.
    adapter?.onOutcome({ kind, origin, trigger, intentId, generation })
  }

  /** Evaluates the policy and applies `defer` and `clear`. Showing the prompt is left to the caller. */
  function applyPolicy(): UnlockDecision {
    // Kept from before the dispatches, because the report below still needs the origin and trigger
    // of an intent that has just been cleared.
    const { unlock } = getState()
    if (!adapter || unlock.kind === 'none') return 'wait'
    const decision = evaluateUnlockPolicy(unlock, adapter, getState())
    if (decision === 'defer') dispatch({ type: 'defer-unlock' })
    if (decision === 'clear') {
      dispatch({ type: 'clear-unlock', intentId: unlock.intentId, generation: unlock.generation })
      report(unlock, 'cleared')
    }
    return decision
  }

  function createTask(intent: IntentKey): UnlockTask<{ success: boolean }> {
    return {
      intent,
      confirm() {
        const isPending = isSameIntent(getState().unlock, intent)
        // The identity check comes first because `applyPolicy` acts on whatever intent the store
        // holds, and must not clear or defer a different one here. If the decision is now `clear`,
        // the intent has been cleared and reported by the time this throws.
        if (!isPending || applyPolicy() !== 'challenge') throw new BiometricOperationCancelledError()
      },
      judge({ success }) {
        if (!success) return { ...intent, kind: 'failed', reason: 'verification' }
        const state = getState()
        // Evaluated directly, not through `applyPolicy`: judging only returns a verdict and must
        // not dispatch or report.
        const decision = adapter ? evaluateUnlockPolicy(state.unlock, adapter, state) : 'wait'
        // `clear` counts as well, since a verification time recorded in the meantime turns
        // `challenge` into `clear`.
        const isDecided = decision === 'challenge' || decision === 'clear'
        // If the app left the foreground, the phone may have changed hands since the verification.
        const wasAway = state.appState !== 'active' || state.backgroundOccurredDuringOperation
        return { ...intent, kind: isDecided && !wasAway ? 'accepted' : 'waiting' }
      },
    }
  }

  async function challenge(unlock: UnlockIntent, { readPolicy, verify }: UnlockAdapter): Promise<boolean> {
    const { intentId, generation } = unlock
    const { owner } = readPolicy()
    const reportFailure = () => {
      const { unlock: left } = getState()
      // Reports only if the store holds this very intent as failed. An intent that was cancelled
      // but still waits, or was replaced, yields no report.
      if (left.kind === 'failed' && isSameIntent(left, unlock)) report(unlock, 'failed')
    }
    try {
      const { success } = await runner.runInteraction(
        { owner, purpose: 'app-unlock' },
        (steps) => verify(owner, steps),
        createTask({ intentId, generation }),
      )
      // A successful verification alone is not reported as accepted: the intent must also be gone
      // from the store and the generation unchanged.
      if (!success) reportFailure()
      else if (getState().generation === generation && getState().unlock.kind === 'none') {
        report(unlock, 'accepted')
      }
      return success
    } catch (error) {
      reportFailure()
      // Expected errors become `false`. Others reach whoever awaits the drive: `startDrive` logs
      // them, `retryUnlock` passes them on.
      if (isExpectedError(error)) return false
      throw error
    }
  }

  function driveUnlock(): Promise<boolean> {
    if (drive) {
      // The caller gets the result of the running challenge, and a fresh drive follows once that
      // has settled.
      mustDriveAgain = true
      return drive
    }
    const { unlock, operation } = getState()
    const isPending = unlock.kind === 'waiting' || unlock.kind === 'deferred'
    // A failed intent is not driven: `retryUnlock` must first dispatch `retry-unlock`.
    if (!adapter || !isPending || operation.kind !== 'idle') return Promise.resolve(false)
    const decision = applyPolicy()
    // True means that no prompt is needed any more, so `clear` gives true, `wait` and `defer`
    // false.
    if (decision !== 'challenge') return Promise.resolve(decision === 'clear')
    drive = challenge(unlock, adapter).finally(() => {
      // Must be reset before `startDrive`, or `driveUnlock` would return the finished promise
      // instead of deciding anew.
      drive = undefined
      if (mustDriveAgain) startDrive()
    })
    return drive
  }

  function startDrive(): void {
    // Reset first: the drive below reads the current state. If a challenge still runs,
    // `driveUnlock` sets the flag again.
    mustDriveAgain = false
    driveUnlock().catch((error: unknown) => {
      if (!isExpectedError(error)) AppLogger.error('[BiometricInteraction] Unlock driver failed', error)
    })
  }

  const driveIntent = () => {
    if (getState().unlock.kind !== 'none') startDrive()
  }

  const actions: Actions = {
    requestUnlock(request) {
      if (!isMounted() || request.generation !== getState().generation) return false
      // An intent is already pending. It keeps its id, and the caller's request counts as taken.
      if (getState().unlock.kind !== 'none') return true
      dispatch({ type: 'request-unlock', metadata: { ...request, intentId: randomUUID() } })
      startDrive()
      return true
    },
    async retryUnlock({ owner, ...intent }) {
      const { unlock } = getState()
      // Checked before any dispatch, so that a retry from an earlier owner or generation leaves
      // the store untouched.
      const isOwned = owner.isCurrent() && owner.generation === intent.generation
      if (!isOwned || !isSameIntent(unlock, intent)) return false
      if (unlock.kind === 'failed') dispatch({ type: 'retry-unlock' })
      return driveUnlock()
    },
    reconcileSatisfiedWarmUnlock({ owner, ...intent }) {
      const { operation, unlock, appState, generation } = getState()
      const isPending = unlock.kind === 'waiting' || unlock.kind === 'deferred'
      const isWarm = isPending && unlock.origin === 'warm' && unlock.backdrop === 'content'
      const isOwned =
        owner.isCurrent() && owner.generation === intent.generation && intent.generation === generation
      // Requires an idle operation, so that an intent is not cleared while its own prompt is being
      // prepared or shown.
      const isQuiet = isMounted() && operation.kind === 'idle' && appState === 'active'
      if (!isWarm || !isOwned || !isQuiet || !adapter || !isSameIntent(unlock, intent)) return false
      if (!isSatisfied(adapter, generation)) return false
      dispatch({ type: 'clear-unlock', ...intent })
      report(unlock, 'cleared')
      return true
    },
    bindUnlockAdapter(bound) {
      adapter = bound
      if (adapter) driveIntent()
    },
    notifyUnlockEligibilityChanged() {
      const { operation, unlock } = getState()
      if (!adapter || unlock.kind === 'none') return
      // No prompt is up for decision any more if the policy clears or defers during preparation,
      // so the operation is retired. Otherwise `startDrive` below marks the running drive for
      // another pass.
      if (operation.kind === 'preparing' && operation.request.purpose === 'app-unlock') {
        const decision = applyPolicy()
        if (decision === 'clear' || decision === 'defer') {
          dispatch({ type: 'retire', requestId: operation.request.id })
          return
        }
      }
      startDrive()
    },
  }

  return {
    actions,
    driveIntent,
    tellAppState: (change: AppStateChange) => adapter?.onAppStateChange?.(change),
  }
}

/** Whether a recent verification of another kind can replace the prompt in the app's current state. */
function isSatisfied({ readPolicy }: UnlockAdapter, generation: number): boolean {
  // Read once, so that all conditions judge the same policy. A preference that has not loaded
  // fails the check, as does a verification that is too old.
  const policy = readPolicy()
  const { owner, phase, reauth } = policy
  return (
    owner.generation === generation &&
    owner.isCurrent() &&
    policy.credentialStatus === 'signedIn' &&
    (phase === 'signed_in' || phase === 'transitioning') &&
    !policy.forcedUpdateRequired &&
    !reauth.live &&
    !reauth.phaseBlocked &&
    policy.biometricAuthEnabled !== undefined &&
    !mustPerformBiometricAuth(policy.lastBiometricAuthTime)
  )
}
