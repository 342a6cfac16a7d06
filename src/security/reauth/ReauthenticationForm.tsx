/*
 * Draws a card with either the password step or the code step, and below it the error, the notice,
 * the submit button and the way out that both steps share. Values come down from the parent's
 * reauthentication state, and edits and taps go back up through callbacks. The form sends nothing
 * itself and does not decide what a tap on the main button means.
 */
import { type Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import LumoButton from '@/ui/kit/LumoButton'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoSwitch from '@/ui/kit/LumoSwitch'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { useIntl } from '@wisp/intl'
import { shouldShowBiometricUI } from './biometricRules'
import { OneTimeCodeField, type OneTimeCodeHandle } from './OneTimeCodeField'
import { reauthMessages } from './reauthMessages'
import { useBiometricAuthenticationName } from './useBiometricAuthenticationName'
import type { ReauthState } from './useReauthState'

/**
 * Picked from the state type, so the parent can spread its whole state into the form, and a
 * renamed field fails to compile here.
 */
type PasswordStepProps = Pick<
  ReauthState,
  'loading' | 'password' | 'tempEnableBiometricAuth' | 'biometricPassword'
> & {
  onPasswordChange: (password: string) => void
  onBiometricToggle: (isOn: boolean) => void
}

type CodeStepProps = Pick<ReauthState, 'twoFAType' | 'shouldObfuscate2FA'> & {
  /**
   * Gives the owner a handle to the code field. It is empty during the password step, when that
   * field is not mounted.
   */
  otpInputRef?: Ref<OneTimeCodeHandle>
  onVerificationCodeChange: (code: string) => void
  /**
   * Called before each change of the code, so an error about the previous code does not stay
   * beside the new one.
   */
  onOtpErrorClear?: () => void
}

export type ReauthenticationFormProps = PasswordStepProps &
  CodeStepProps &
  Pick<ReauthState, 'step' | 'error' | 'successMessage'> & {
    /**
     * The parent works out this and the label, because they depend on the available authenticator
     * apps, which the form does not know.
     */
    submitButtonEnabled: boolean
    submitButtonLabel: string
    onSubmit: () => void
    /**
     * One callback for both steps: only the text differs here, and the parent decides between
     * cancelling and returning to the password.
     */
    onBackOrCancel: () => void
  }

/** Asks for the password, then for a code. Fully controlled by its props. */
export function ReauthenticationForm(props: ReauthenticationFormProps) {
  const { step, loading, error, successMessage, submitButtonEnabled, submitButtonLabel } = props
  const intl = useIntl()
  const wayOut = step === 'password' ? reauthMessages.cancelButton : reauthMessages.backButton
  return (
    <Surface style={styles.card}>
      {step === 'password' ? <PasswordStep {...props} /> : <CodeStep {...props} />}
      <View style={styles.block}>
        {error ? <InlineErrorMessage text={error} /> : null}
        {successMessage ? <Notice text={successMessage} /> : null}
        <LumoButton
          type="primary"
          size="large"
          label={submitButtonLabel}
          enabled={submitButtonEnabled}
          isLoading={loading}
          onPress={props.onSubmit}
        />
        <LumoPressableText
          typography="body.medium.emphasized"
          color="color.text.action.primary"
          style={styles.wayOut}
          onPress={props.onBackOrCancel}
        >
          {intl.formatMessage(wayOut)}
        </LumoPressableText>
      </View>
    </Surface>
  )
}

/**
 * The header role lets screen reader users jump to the title of the step. It takes a string only,
 * not nested elements.
 */
const Heading = ({ children }: { children: string }) => (
  <LumoText accessibilityRole="header" typography="body.medium.emphasized" color="color.text.emphasized">
    {children}
  </LumoText>
)

/**
 * Shows either the password field or a line saying that biometric verification is under way. The
 * switch is drawn in both cases, so the user can turn it off and type the password instead. While
 * loading, the field is read-only and the switch disabled, so the values cannot change under a
 * running request.
 */
function PasswordStep({
  loading,
  password,
  biometricPassword,
  tempEnableBiometricAuth,
  onPasswordChange,
  onBiometricToggle,
}: PasswordStepProps) {
  const intl = useIntl()
  const biometricName = useBiometricAuthenticationName(intl)
  // The field is hidden only when the switch is on and a password is present. With a saved
  // password and the switch off, it returns. An empty string counts as no password.
  const { showPasswordInput } = shouldShowBiometricUI(tempEnableBiometricAuth, Boolean(biometricPassword))
  const label = intl.formatMessage(reauthMessages.passwordPlaceholder)
  return (
    <View style={styles.block}>
      <Heading>{intl.formatMessage(reauthMessages.confirmPassword)}</Heading>
      {showPasswordInput ? (
        <LumoTextInput
          color="color.text"
          value={password}
          onChangeText={onPasswordChange}
          placeholder={label}
          accessibilityLabel={label}
          readOnly={loading}
          secureTextEntry
          autoFocus
          autoCapitalize="none"
          autoComplete="current-password"
          textContentType="password"
          style={styles.field}
        />
      ) : (
        <LumoText typography="body.medium" color="color.text.subdued">
          {intl.formatMessage(reauthMessages.authenticatingWith, { biometricName })}
        </LumoText>
      )}
      <View style={styles.switch}>
        <LumoSwitch
          accessibilityLabel={intl.formatMessage(reauthMessages.enableBiometricAuth)}
          value={tempEnableBiometricAuth}
          disabled={loading}
          onValueChange={onBiometricToggle}
        />
        <LumoText typography="body.medium" color="color.text">
          {biometricName}
        </LumoText>
      </View>
    </View>
  )
}

/**
 * A security key has no heading here. The flow shows its instruction as the success notice
 * instead, and the code field takes the same message as its label.
 */
const codeHeadings = {
  app: reauthMessages.enterAppOTP,
  sms: reauthMessages.enterSMSOTP,
  webauthn: undefined,
}

/**
 * Shows the code field under a heading that suits the second factor. The code itself is not passed
 * in as a prop: the field reports changes, and the parent acts on the field through the ref.
 */
function CodeStep({
  twoFAType,
  shouldObfuscate2FA,
  otpInputRef,
  onVerificationCodeChange,
  onOtpErrorClear,
}: CodeStepProps) {
  const intl = useIntl()
  // Undefined both when the type is not known yet and for webauthn. Either way the heading is left
  // out.
  const heading = twoFAType && codeHeadings[twoFAType]
  // The empty string matters twice below: it hides the heading, and with || it falls through to
  // the fallback label, so the field is never without a name for screen readers.
  const text = heading ? intl.formatMessage(heading) : ''
  return (
    <View style={styles.block}>
      {text ? <Heading>{text}</Heading> : null}
      <OneTimeCodeField
        ref={otpInputRef}
        accessibilityLabel={text || intl.formatMessage(reauthMessages.enterWebAuthn)}
        isMasked={shouldObfuscate2FA}
        onChange={(code) => {
          onOtpErrorClear?.()
          onVerificationCodeChange(code)
        }}
      />
    </View>
  )
}

/**
 * The live region makes Android speak the notice when it appears, without moving the focus away
 * from the field.
 */
function Notice({ text }: { text: string }) {
  const { isDark } = useTheme()
  const backgroundColor = wispColor('color.background.feedback.success', isDark)
  return (
    <View style={[styles.notice, { backgroundColor }]}>
      <LumoText
        accessibilityLiveRegion="polite"
        typography="body.small"
        color="color.text.onFeedback.success"
      >
        {text}
      </LumoText>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 8, padding: spacing(2), gap: spacing(2) },
  block: { gap: spacing(2) },
  field: { minHeight: 44 },
  switch: { flexDirection: 'row', alignItems: 'center', gap: spacing(1), minHeight: 44 },
  notice: { borderRadius: 4, padding: spacing(1) },
  wayOut: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
})
