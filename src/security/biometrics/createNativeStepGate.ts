import type { InteractionRequest } from './BiometricInteractionState'
import { BiometricInteractionBusyError, BiometricOperationCancelledError } from './biometricErrors'
import type { InteractionStore } from './createInteractionStore'

/** Lets one native prompt at a time through, and only while the app is in front and covered. */
export function createNativeStepGate({ getState, nextChange }: InteractionStore) {
  let activeStep: Promise<unknown> | undefined
  let startedId: string | undefined
  // Open while a prompt of ours has taken the app out of the foreground.
  let promptWindow: { sawBackground: boolean } | undefined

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
    // Recorded before it starts, so that a second step of the same turn finds it.
    const ownStep = Promise.resolve().then(() => {
      assertReady()
      return step()
    })
    activeStep = ownStep
    try {
      const result = await ownStep
      // The app comes back a little after its prompt has closed.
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
    /** Before the new app state takes effect. */
    foresee(appState: string): void {
      if (appState === 'inactive' && activeStep) promptWindow ??= { sawBackground: false }
      if (appState === 'background' && promptWindow) promptWindow.sawBackground = true
    },
    /** After it: whether the app was away only because of our own prompt. */
    settle(appState: string): boolean {
      if (appState !== 'active') return false
      const wasOwnPrompt = promptWindow?.sawBackground === false
      promptWindow = undefined
      return wasOwnPrompt
    },
  }
}

const isRefusal = (result: unknown) =>
  typeof result === 'object' && result !== null && 'success' in result && result.success === false
