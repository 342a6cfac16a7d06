/*
 * Derives the activation step from the session data on each render and hangs two side effects on
 * it: account refreshes, and analytics events that compare the step with the one before. The step
 * is not stored. When a refresh changes the session data, the next render yields a new step, which
 * starts or stops the polling and sends the events.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { trackActivationComplete } from '@/analytics/attribution'
import { useAnalytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { useAppState } from '@/platform/useAppState'
import { useAuthActions, useSessionData } from '@/session/records/useSession'
import {
  type ActivationStep,
  getActivationStep,
  stepAnalyticsNames,
  twoFactorAddedBy,
} from './activationSteps'

const emailPollMs = 5000

/** The current step, kept up to date with what the user does outside the app, and reported to analytics. */
export function useActivationStep(onboarding: { isVisible: boolean; flowId: string }): ActivationStep {
  const { sessionInfo } = useSessionData()
  // Holds a user's token rather than a flag, so a value left by one user does not count for
  // another.
  const addedBy = twoFactorAddedBy.useSelector((token) => token)
  const step = getActivationStep(sessionInfo, addedBy === sessionInfo?.user.token)
  useRefreshes(step, onboarding.isVisible)
  useStepEvents(step, onboarding.flowId)
  return step
}

function useRefreshes(step: ActivationStep, isOnboardingVisible: boolean): void {
  const { refreshAccount } = useAuthActions()
  // Silent, or being offline would show a toast on every attempt.
  const refresh = useEffectEvent(() => void refreshAccount({ isSilent: true }))

  // Polls every 5 seconds during the email step alone. `refresh` is an effect event and so no
  // dependency, which spares the timer a restart on each render.
  useEffect(() => {
    if (step !== 'needsEmailVerification') return
    const timer = setInterval(refresh, emailPollMs)
    return () => clearInterval(timer)
  }, [step])

  const appState = useAppState()
  // Starts as the current state, so opening the screen in an active app is no return.
  const previousAppState = useRef(appState)
  useEffect(() => {
    // From `background` to `active` counts. From `active` to `active`, as when only
    // `isOnboardingVisible` changes, does not.
    const hasReturned = appState === 'active' && /inactive|background/.test(previousAppState.current)
    // Stored even while onboarding is visible, so a return during the form is not made up for when
    // it closes.
    previousAppState.current = appState
    if (hasReturned && !isOnboardingVisible) refresh()
  }, [appState, isOnboardingVisible])
}

function useStepEvents(step: ActivationStep, flowId: string): void {
  const { track } = useAnalytics()
  // Undefined until the first report, which therefore sends a view but no completion.
  const previousStep = useRef<ActivationStep>(undefined)

  const report = useEffectEvent((previous: ActivationStep | undefined) => {
    void track('account_activation.step_viewed', { step: stepAnalyticsNames[step] })
    if (!previous) return
    const complete = (done: ActivationStep) =>
      void track('account_activation.step_completed', { step: stepAnalyticsNames[done] })
    // The two-factor page reports its own completion.
    if (previous === 'needsEmailVerification') complete(previous)
    // From `needsOnboarding` to `activated`, the events are: `activated` viewed, `needsOnboarding`
    // completed, the component succeeded, `activated` completed.
    if (step !== 'activated') return
    if (previous === 'needsOnboarding') {
      complete(previous)
      void track('embedded_component.succeeded', {
        component: 'account_onboarding',
        surface: 'activation',
        flow_id: flowId,
      })
      trackActivationComplete().catch((error: unknown) =>
        AppLogger.warn('[Attribution] Activation tracking failed', error),
      )
    }
    complete(step)
  })

  useEffect(() => {
    // Keeps a rerun of the effect with the same step, as in React's Strict Mode, from reporting
    // twice.
    if (previousStep.current === step) return
    report(previousStep.current)
    previousStep.current = step
  }, [step])
}
