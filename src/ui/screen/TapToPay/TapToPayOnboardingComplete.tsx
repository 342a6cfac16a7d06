/*
 * Records the onboarding as complete for the account in the session and shows the success screen.
 * The effect does this when the screen opens, so completion does not depend on the done button.
 * Done and the close button both end the flow through flow.close.
 */
import { useEffect } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { Surface } from '@/design-system/classic/Surface'
import { useFlow } from '@/navigation/useFlow'
import { AppLogger } from '@/observability/AppLogger'
import { useSession } from '@/session/records/useSession'
import { SuccessScreen } from '@/ui/flow/SuccessScreen'
import { useIntl } from '@wisp/intl'
import { OnboardingCloseButton } from './onboarding/OnboardingCloseButton'
import { onboardingMessages as messages } from './onboarding/onboardingMessages'
import { markOnboardingComplete } from './onboardingStorage'

export function TapToPayOnboardingComplete() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const flow = useFlow()
  const accountToken = useSession().sessionInfo?.account.token

  useEffect(() => {
    void track('tap_to_pay_onboarding.completion_screen_opened')
    // Without an account token there is nothing to store under. The token is a dependency, so the
    // effect runs again once it is there.
    if (!accountToken) return
    // The completed event follows a successful write. Both handlers go to one then, so the warning
    // covers a failed write and not a failed track call.
    markOnboardingComplete(accountToken).then(
      () => track('tap_to_pay_onboarding.onboarding_completed', { source: 'detail' }),
      (error: unknown) => AppLogger.warn('Error storing the Tap to Pay onboarding', error),
    )
  }, [track, accountToken])

  return (
    <Surface fill>
      <OnboardingCloseButton onPress={flow.close} />
      <SuccessScreen
        title={intl.formatMessage(messages.completeTitle)}
        subtitle={intl.formatMessage(messages.completeDescription)}
        actionText={intl.formatMessage(messages.done)}
        onActionPressed={() => {
          void track('tap_to_pay_onboarding.completion_done_clicked')
          flow.close()
        }}
      />
    </Surface>
  )
}
