/*
 * Shows one activation step at a time with the buttons that belong to it. The step comes from
 * `useActivationStep`, which is given the onboarding state, and goes three ways: to `ActivationUi`
 * for text and picture, to the choice of button, and to the header, whose close button reports it.
 * The handlers here don't set the step. They open the mail client, a route or the onboarding form,
 * and the screen changes when the hook returns another step. The form is rendered beside
 * `ActivationUi`, because it follows `onboarding.isVisible` and not the step.
 */
import { useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'
import { Platform, Pressable, StyleSheet } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { CancelIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import showToast from '@/design-system/toast/showToast'
import { openMailClient } from '@/navigation/email'
import { navigationMessages } from '@/navigation/navigationMessages'
import { router } from '@/navigation/router'
import { useFlow } from '@/navigation/useFlow'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useUser } from '@/session/records/useSession'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { SettingsHeaderButton } from '@/ui/headers/SettingsHeaderButton'
import LumoButton, { type LumoButtonProps } from '@/ui/kit/LumoButton'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { activationMessages as messages } from './activationMessages'
import { type ActivationStep, stepAnalyticsNames } from './activationSteps'
import { ActivationUi, onWave } from './ActivationUi'
import { InstrumentedAccountOnboarding } from './embedded/InstrumentedAccountOnboarding'
import { PlexaComponentsProvider } from './embedded/plexaInstance'
import { useActivationStep } from './useActivationStep'
import { useOnboarding } from './useOnboarding'
import useResendEmailConfirmationMutation from './useResendEmailConfirmationMutation'

/** Leads a new business through e-mail, two-factor setup and its details, one step at a time. */
export function ActivationScreen() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const user = useUser()
  // `||` also passes over an empty route parameter, which `??` would keep, and tries the user's
  // own address next.
  const email = useRouteParams('/activation').email || user?.email || ''
  const onboarding = useOnboarding()
  const flow = useFlow()
  const step = useActivationStep(onboarding)
  useHeader(step)

  const openTwoFactorSetup = () => {
    // Not awaited, here as in the other handlers, so the user's action doesn't wait for analytics.
    void track('account_activation.two_factor_setup_opened')
    router.navigate('/activation/twoFactorSetup')
  }

  return (
    <>
      <ActivationUi step={step} email={email}>
        {step === 'needsEmailVerification' && <EmailButtons email={email} />}
        {step === 'needs2FASetup' && <StepButton text={messages.continue} onPress={openTwoFactorSetup} />}
        {step === 'needsOnboarding' && (
          <StepButton
            text={messages.continue}
            isLoading={onboarding.isStarting}
            onPress={() => void onboarding.handleStartOnboarding()}
          />
        )}
        {step === 'activated' && <StepButton text={messages.goToTillbook} onPress={flow.close} />}
      </ActivationUi>
      {onboarding.isVisible && onboarding.plexaInstance && (
        <PlexaComponentsProvider plexaInstance={onboarding.plexaInstance}>
          <InstrumentedAccountOnboarding
            surface="activation"
            flowId={onboarding.flowId}
            title={intl.formatMessage(messages.onboardingModalTitle)}
            onExit={onboarding.handleExit}
          />
        </PlexaComponentsProvider>
      )}
    </>
  )
}

/**
 * A component of its own, so the resend mutation lives only as long as the e-mail step is shown.
 * Moving on unmounts it, and its loading and error state go with it.
 */
function EmailButtons({ email }: { email: string }) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { trackUrlOpened } = useOpenUrl()
  const [resend, { loading, error }] = useIdempotentMutation(useResendEmailConfirmationMutation)
  // `resendEmail` drops the promise it gets, so a failed resend reaches the user through this
  // `error`.
  useToastOnError(loading, error)

  const openInbox = () => {
    void track('account_activation.open_inbox_pressed')
    // The second argument of `then` handles a rejection of `openMailClient` alone. A `catch` after
    // it would also show the toast if the tracking callback threw.
    openMailClient(email, trackUrlOpened).then(
      (scheme) => void track('account_activation.mail_client_opened', { client_scheme: scheme }),
      () => showToast('error', intl.formatMessage(messages.openInboxError)),
    )
  }
  const resendEmail = () => {
    void track('account_activation.resend_verify_email_pressed')
    void resend({ variables: {} })
  }
  return (
    <>
      <StepButton text={messages.openInbox} onPress={openInbox} />
      <StepButton text={messages.resendEmail} type="secondary" isLoading={loading} onPress={resendEmail} />
    </>
  )
}

/**
 * The remaining props are spread last, so they win over the defaults: "Resend email" passes
 * `type="secondary"` and replaces "primary" while keeping the large size.
 */
function StepButton({ text, ...props }: { text: MessageDescriptor } & Partial<LumoButtonProps>) {
  return <LumoButton type="primary" size="large" label={useIntl().formatMessage(text)} {...props} />
}

function useHeader(step: ActivationStep): void {
  const navigation = useNavigation()
  const account = useCurrentAccount()
  // A layout effect sets the options before the screen is painted, so the default header doesn't
  // flash up first. `step` must stay in the dependencies: `headerRight` closes over it, and would
  // otherwise go on reporting the step that was current when the options were last set.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerBackVisible: false,
      headerLeft: () => <SettingsHeaderButton account={account} style={styles.settings} />,
      headerRight: () => <CloseButton step={step} />,
    })
  }, [navigation, account, step])
}

function CloseButton({ step }: { step: ActivationStep }) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const flow = useFlow()
  const close = () => {
    // Reports the analytics name, not the step's key: closing at `needs2FASetup` sends
    // "two_factor_setup".
    void track('account_activation.closed', { step: stepAnalyticsNames[step] })
    flow.close()
  }
  return (
    <Pressable
      testID="activation-dismiss-button"
      accessibilityRole="button"
      accessibilityLabel={intl.formatMessage(navigationMessages.close)}
      onPress={close}
      style={({ pressed }) => [styles.close, pressed && styles.pressed]}
    >
      <CancelIcon fill={onWave} />
    </Pressable>
  )
}

// Only the native header insets its buttons by itself.
const edge = Platform.OS === 'web' ? spacing(3) : 0

/**
 * `edge` is 0 on native, which clears both margins. On the web the close button gets half of it,
 * as its icon is centred in a 44-wide press area.
 */
const styles = StyleSheet.create({
  settings: { marginStart: edge },
  close: { width: 44, height: 44, marginEnd: edge / 2, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
})
