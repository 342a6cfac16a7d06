/*
 * Shows a message about a stored session above up to two buttons. The gate mode and, in error
 * mode, the error kind choose both the message and the primary button. The component keeps no
 * state of its own: the caller passes the mode and the handlers and has to render again with new
 * props after a press. While an action is pending, the buttons stay in view but do not respond.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoRoundedButton from '@/ui/kit/LumoRoundedButton'
import { useIntl } from '@wisp/intl'
import { storedSessionMessages as messages } from './storedSessionMessages'

export type StoredSessionPromptContentProps = {
  gateMode: 'checking' | 'prompt' | 'error'
  /**
   * Matters only in error mode, where null shows no message and no retry button.
   */
  errorKind: 'transient' | 'terminal' | null
  email: string | null
  isPendingAction: boolean
  onContinue: () => void
  onRetry: () => void
  onUseAnotherAccount: () => void
}

/** Asks whether to continue with a session that survived a reinstall of the app. */
export function StoredSessionPromptContent(props: StoredSessionPromptContentProps) {
  const { gateMode, isPendingAction, onUseAnotherAccount } = props
  const intl = useIntl()
  // While checking, there are no buttons at all, so no handler can run before the mode changes.
  // After a terminal error, only the button for another account remains.
  return (
    <View style={styles.column}>
      <View style={styles.message}>
        <PromptMessage {...props} />
      </View>
      {gateMode !== 'checking' && (
        <View style={[styles.column, isPendingAction && styles.inert]}>
          <PrimaryAction {...props} />
          <LumoPressableText
            testID="stored-session-use-another-account-button"
            typography="label.large.emphasized"
            color="color.text.onAction.primary"
            colorPressed="color.text.onAction.primary.pressed"
            colorDisabled="color.text.onAction.primary"
            disabled={isPendingAction}
            style={styles.textButton}
            textStyle={styles.text}
            onPress={onUseAnotherAccount}
          >
            {intl.formatMessage(messages.useAnotherAccount)}
          </LumoPressableText>
        </View>
      )}
    </View>
  )
}

function PromptMessage({ gateMode, errorKind, email }: StoredSessionPromptContentProps) {
  const intl = useIntl()
  const text = { color: 'color.text.onAction.primary', style: styles.text } as const
  if (gateMode === 'prompt') {
    return (
      <LumoText typography="label.large" {...text}>
        {intl.formatMessage(messages.title, { email: email ?? '' })}
      </LumoText>
    )
  }
  // This choice is made for every mode but prompt. In checking mode it goes unused, because the
  // checking message is formatted instead.
  const error = errorKind === 'terminal' ? messages.terminalError : messages.transientError
  if (gateMode === 'error' && !errorKind) return null
  return (
    <LumoText typography="body.medium" {...text}>
      {intl.formatMessage(gateMode === 'error' ? error : messages.checking)}
    </LumoText>
  )
}

function PrimaryAction(props: StoredSessionPromptContentProps) {
  const { gateMode, errorKind, isPendingAction, onContinue, onRetry } = props
  const intl = useIntl()
  // The opacity only changes the look. Presses are stopped by the inert wrapper around both
  // buttons and by the undefined onPress below, so a second tap cannot start the action twice.
  const style = [styles.button, isPendingAction && styles.pending]
  const button = { type: 'secondary', size: 'large', style } as const
  if (gateMode === 'prompt') {
    const label = intl.formatMessage(messages.continue)
    return (
      <LumoRoundedButton
        {...button}
        testID="stored-session-continue-button"
        label={label}
        onPress={isPendingAction ? undefined : onContinue}
      />
    )
  }
  // Past this point the mode is an error, as the parent leaves this component out while checking.
  // A terminal error gets no primary button.
  if (errorKind !== 'transient') return null
  const label = intl.formatMessage(messages.retry)
  return (
    <LumoRoundedButton
      {...button}
      testID="stored-session-retry-button"
      label={label}
      onPress={isPendingAction ? undefined : onRetry}
    />
  )
}

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center' },
  // The buttons stay where they are when the message changes.
  message: { minHeight: 56, justifyContent: 'center', paddingBottom: spacing(2) },
  text: { textAlign: 'center' },
  button: { width: '100%' },
  pending: { opacity: 0.72 },
  inert: { pointerEvents: 'none' },
  textButton: { minHeight: 44, justifyContent: 'center', marginTop: spacing(1) },
})
