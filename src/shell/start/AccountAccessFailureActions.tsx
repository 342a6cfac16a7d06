/*
 * Shows an optional message, an optional retry button and a log-out button on the loading screen,
 * for when the account cannot be reached or takes too long. Retrying is left to the caller through
 * its callback. Logging out is handled here: it moves the app to its signed-out phase at once and
 * lets the cleanup run on behind it.
 */
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { AppLogger } from '@/observability/AppLogger'
import { useOptionalAppDispatch } from '@/session/phase/AppStateContext'
import { useAuthActions } from '@/session/records/useSession'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'
import { appLoadingMessages } from './appLoadingMessages'

/**
 * Without onRetry there is no retry button, and isRetryLoading then has no effect. The
 * slow-loading state uses this, as its load is still running.
 */
type AccountAccessFailureActionsProps = { label?: string; isRetryLoading?: boolean; onRetry?: () => void }

export function AccountAccessFailureActions({
  label,
  isRetryLoading = false,
  onRetry,
}: AccountAccessFailureActionsProps) {
  const intl = useIntl()
  const analytics = useAnalytics()
  const dispatch = useOptionalAppDispatch()
  const { signOut } = useAuthActions()

  const logOut = () => {
    // Not awaited, so that slow analytics cannot hold up the log-out.
    void analytics.track('sign_out', { reason: 'tillbook_load_error_sign_out_pressed' })
    // Dispatched first, so that the user does not wait for a cleanup that may hang on the same broken connection.
    dispatch({ type: 'SIGN_OUT_COMPLETE' })
    // Nobody waits for this promise, so a failure is caught and logged here. The user has already
    // left by then.
    signOut().catch((error: unknown) => AppLogger.error('[AccountAccessFailure] signOut failed', error))
  }

  return (
    <View style={styles.column}>
      {label && (
        <LumoText typography="body.medium" color="color.text.onAction.primary" style={styles.label}>
          {label}
        </LumoText>
      )}
      {onRetry && (
        <LumoButton
          size="large"
          type="secondary"
          label={intl.formatMessage(appLoadingMessages.retry)}
          isLoading={isRetryLoading}
          onPress={onRetry}
        />
      )}
      <LumoButton
        size="large"
        type="secondary"
        label={intl.formatMessage(appLoadingMessages.logOut)}
        onPress={logOut}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  column: { width: '100%', paddingHorizontal: spacing(4), gap: spacing(4) },
  label: { textAlign: 'center' },
})
