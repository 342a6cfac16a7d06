import { reloadAppAsync } from 'expo'
import { Platform } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import type { InteractionRequest } from './BiometricInteractionState'
import { BiometricInteractionBusyError, BiometricOperationCancelledError } from './biometricErrors'
import type { InteractionStore } from './createInteractionStore'

/** The system closes a prompt when the app goes to the background. Its answer arrives once the app is back. */
const answerTime = 2000

/**
 * If an Android phone's screen goes off just before a prompt opens, the system drops the prompt without an answer. The
 * secure store then refuses all others, until a reload creates its native module anew.
 */
function reloadApp(): void {
  AppLogger.warn('[BiometricInteraction] A dropped prompt blocks all others; reloading the app')
  reloadAppAsync().catch((error: unknown) => AppLogger.error('[BiometricInteraction] Reload failed', error))
}

/** Allows one native prompt at a time, and only while the app is in the foreground and the overlay is ready. */
export function createNativeStepGate({ getState, nextChange }: InteractionStore) {
  let activeStep: Promise<unknown> | undefined
  let startedId: string | undefined
  // Set while our own prompt has made the app inactive.
  let promptWindow: { sawBackground: boolean } | undefined
  let interruptedStep: Promise<unknown> | undefined
  let answerTimer: ReturnType<typeof setTimeout> | undefined

  function awaitAnswer(): void {
    const step = interruptedStep
    interruptedStep = undefined
    if (!step || Platform.OS !== 'android') return
    answerTimer = setTimeout(() => activeStep === step && reloadApp(), answerTime)
  }

  async function runNativeStep<Result>(
    request: InteractionRequest,
    assertCurrent: () => void,
    step: () => Promise<Result>,
  ): Promise<Result> {
    const assertReady = () => {
      assertCurrent()
      const { appState, host } = getState()
      if (startedId !== request.id || appState !== 'active' || !host.ready) {
        throw new BiometricOperationCancelledError()
      }
    }
    assertReady()
    if (activeStep) throw new BiometricInteractionBusyError()
    // Recorded before it starts, so that a second step in the same tick is rejected as busy.
    const ownStep = Promise.resolve().then(() => {
      assertReady()
      return step()
    })
    activeStep = ownStep
    try {
      const result = await ownStep
      // The app becomes active again shortly after the prompt has closed.
      while (
        !isRefusal(result) &&
        getState().appState !== 'active' &&
        promptWindow?.sawBackground === false
      ) {
        assertCurrent()
        await nextChange()
      }
      assertCurrent()
      return result
    } finally {
      if (activeStep === ownStep) activeStep = undefined
    }
  }

  return {
    runNativeStep,
    open: (requestId: string) => void (startedId = requestId),
    close: (requestId: string) => {
      if (startedId === requestId) startedId = undefined
    },
    isActive: () => activeStep !== undefined,
    /** Call before dispatching the new app state. */
    foresee(appState: string): void {
      if (appState === 'inactive' && activeStep) promptWindow ??= { sawBackground: false }
      if (appState !== 'background') return
      if (promptWindow) promptWindow.sawBackground = true
      clearTimeout(answerTimer)
      interruptedStep = activeStep
    },
    /**
     * Call after dispatching it. Returns true if the app is active again and only our own prompt had interrupted it.
     */
    settle(appState: string): boolean {
      if (appState !== 'active') return false
      awaitAnswer()
      const wasOwnPrompt = promptWindow?.sawBackground === false
      promptWindow = undefined
      return wasOwnPrompt
    },
  }
}

const isRefusal = (result: unknown) =>
  typeof result === 'object' && result !== null && 'success' in result && result.success === false
