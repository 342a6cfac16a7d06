/*
 * Connects three parts: the form state held in React, the flow object that does the requests, and
 * the picker of authenticator apps. The flow is created once per mount and is handed the latest
 * state and dependencies after every render. Taps arrive at submit or goBack, which choose by the
 * step and by what has been typed. On opening, biometrics are tried once without a tap.
 */
import { useApolloClient } from '@apollo/client/react'
import { use, useEffect, useInsertionEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller'
import { useAnalytics } from '@/analytics/useAnalytics'
import { spacing } from '@/design-system/theme/spacing'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { LoginLifetimeContext } from '@/session/provider/useCaptureLogin'
import { useReauthenticationMutationActions } from '@/session/records/operations/sessionActions'
import { useSession } from '@/session/records/useSession'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import type { LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { SelectBottomSheet } from '@/ui/kit/SelectBottomSheet'
import { useIntl } from '@wisp/intl'
import { useBiometricInteractionActions } from '../biometrics/BiometricInteractionContext'
import { getErrorMessage } from './authenticationErrors'
import type { OneTimeCodeHandle } from './OneTimeCodeField'
import { useReauthContext } from './ReauthContext'
import { ReauthenticationForm } from './ReauthenticationForm'
import { reauthMessages } from './reauthMessages'
import { ReauthWindow } from './ReauthWindow'
import { SessionReauthFlow, type SessionReauthNeeds } from './SessionReauthFlow'
import { getSubmitButtonLabel, isSubmitButtonEnabled } from './submitButton'
import { useReauthBiometricAuthEnabled } from './useBiometricPreferences'
import { useFailOnLeaving } from './useFailOnLeaving'
import { type OtpClient, useOtpClient } from './useOtpClient'
import { useReauthState } from './useReauthState'

/** Asks the signed-in user for their password and a second factor, and renews the session. */
export function Reauthentication() {
  const intl = useIntl()
  const wasBiometricOn = useReauthBiometricAuthEnabled()
  const [state, form] = useReauthState(wasBiometricOn)
  const codeField = useRef<OneTimeCodeHandle>(null)
  const flow = useReauthFlow(wasBiometricOn, {
    state,
    form,
    // A function rather than the handle itself: the ref is null until the code step has mounted
    // its field, so the flow must read it at the moment of use.
    codeField: () => codeField.current,
    getErrorText: (errorType) => getErrorMessage(errorType, intl, reauthMessages),
    getText: (name) => intl.formatMessage(reauthMessages[name]),
  })

  const { availableOtpClients, openOtpClient } = useOtpClient()
  const { track } = useAnalytics()
  const picker = useRef<LumoBottomSheetHandle>(null)
  // With exactly one app, the button names it and opens it directly. With two or more this stays
  // undefined, the label is generic and submit presents the picker.
  const onlyClient = availableOtpClients.length === 1 ? availableOtpClients[0] : undefined
  // While the code field is empty, the main button opens an authenticator app or resends the SMS.
  const needsCode = state.step === 'otp' && state.verificationCode === ''
  // Without an available app the button stays a plain submit, even while the code is empty. Once a
  // digit is typed, needsCode is false, so this and resendsCode are both false and the same button
  // sends the code.
  const opensAuthenticator = needsCode && state.twoFAType === 'app' && availableOtpClients.length > 0
  const resendsCode = needsCode && state.twoFAType === 'sms'

  const openClient = (client: OtpClient) => {
    void track('reauth_otp_client_opened', { client: client.name })
    void openOtpClient(client)
  }
  const submit = () => {
    // Opening an app or the picker does not pass through the flow, so this check has to stand
    // before all the branches: a late tap on an ended flow does nothing.
    if (!flow.isCurrent()) return
    if (!opensAuthenticator) void (resendsCode ? flow.resendCode() : flow.submitForm())
    else if (onlyClient) openClient(onlyClient)
    else picker.current?.present()
  }
  // Also answers the window's own close request, such as the Android back button: on the code step
  // the first one returns to the password, and the next one cancels.
  const goBack = () => (state.step === 'otp' ? flow.returnToPassword() : flow.cancel())

  // Lets the button be enabled while the password field is empty. The biometric password counts
  // only while the switch is on, so turning it off makes typing necessary again.
  const hasReadyPassword = state.tempEnableBiometricAuth && Boolean(state.biometricPassword)
  return (
    <ReauthWindow onBack={goBack}>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        bottomOffset={spacing(3)}
      >
        <ReauthenticationForm
          {...state}
          otpInputRef={codeField}
          submitButtonEnabled={isSubmitButtonEnabled(
            state.loading,
            state.step,
            hasReadyPassword,
            state.password,
          )}
          submitButtonLabel={getSubmitButtonLabel(
            state.step,
            opensAuthenticator,
            resendsCode,
            onlyClient?.name,
            intl,
          )}
          onPasswordChange={form.setPassword}
          onVerificationCodeChange={form.setVerificationCode}
          onOtpErrorClear={() => form.setError(null)}
          onBiometricToggle={form.setTempEnableBiometricAuth}
          onSubmit={submit}
          onBackOrCancel={goBack}
        />
        <SelectBottomSheet
          ref={picker}
          title={intl.formatMessage(reauthMessages.otpPickerTitle)}
          minHeight={0}
          groups={[
            { key: 'apps', items: availableOtpClients.map(({ name }) => ({ id: name, title: name })) },
          ]}
          onSelect={(id) => {
            // The picker's items use the app name as their id, so the choice is mapped back by
            // name. If the list has changed meanwhile and the name is gone, nothing opens.
            const client = availableOtpClients.find(({ name }) => name === id)
            if (client) openClient(client)
          }}
        />
      </KeyboardAwareScrollView>
    </ReauthWindow>
  )
}

/**
 * The part of the flow's needs that depends on the form. The hook below adds those that come from
 * contexts and other hooks.
 */
type FormNeeds = Pick<SessionReauthNeeds, 'state' | 'form' | 'codeField' | 'getErrorText' | 'getText'>

/** Creates the flow once and keeps its dependencies (session, requests, arbiter) up to date. */
function useReauthFlow(wasBiometricOn: boolean, formNeeds: FormNeeds): SessionReauthFlow {
  const reauth = useReauthContext()
  // Not `useCaptureLogin`, which ends with the screen: biometrics are set up even if the request switches the account
  // meanwhile, which remounts all screens.
  const getLogin = use(LoginLifetimeContext)
  const { sessionInfo, testMode } = useSession()
  const client = useApolloClient()
  // Fixed at the first render. The context may later hold a newer flow or a cleared challenge, and
  // the login may change, but this flow must keep comparing itself with the ones it was opened
  // for.
  const [opened] = useState(() => ({
    flowId: reauth.flowId,
    login: getLogin(),
    scaResource: reauth.challenge?.scaResource,
    wasBiometricOn,
  }))
  useFailOnLeaving(opened.flowId)
  // The condition protects whatever is on screen by then: after an account switch or the start of
  // a newer flow, this one may no longer dismiss a route.
  const dismiss = useRouterSafeDismiss(() => opened.login.isCurrent() && reauth.isLatestFlow(opened.flowId))
  const needs: SessionReauthNeeds = {
    ...formNeeds,
    reauth,
    dismiss,
    email: sessionInfo?.user.email ?? undefined,
    testMode,
    fetch: useKelmorFetch(testMode),
    analytics: useAnalytics(),
    mutations: useReauthenticationMutationActions(),
    arbiter: useBiometricInteractionActions(),
    // Reruns only the queries that are in use on screen, so that data refused before can load with
    // the renewed session.
    refetch: () => client.refetchQueries({ include: 'active' }),
  }
  // The initializer runs once, so needs given here are those of the first render. Later ones reach
  // the flow only through connect.
  const [flow] = useState(() => new SessionReauthFlow(opened, needs))
  // It has no dependency list, so it runs after every committed render. Insertion effects come
  // before layout and passive effects, so tryBiometrics below and later taps find current state
  // and callbacks.
  useInsertionEffect(() => flow.connect(needs))
  useEffect(() => void flow.tryBiometrics(), [flow])
  return flow
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', padding: spacing(2) },
})
