/*
 * Shows an error banner about the tax settings above a button that asks the parent to load them
 * again through onRetry. It keeps no state and does no loading: the parent decides when it appears
 * and when the usual button takes its place again.
 */
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import LumoButton from '@/ui/kit/LumoButton'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { message, useIntl } from '@wisp/intl'

const failed = message({
  id: 'tillbook_app.taxSettings.failed',
  defaultMessage: 'Your tax settings could not be loaded.',
})

/** Takes the place of a form's button while the form does not know which taxes to send. */
export function TaxSettingsFailure({ onRetry }: { onRetry: () => void }) {
  const { formatMessage } = useIntl()
  return (
    <View testID="error-view" style={styles.failure}>
      <ErrorBanner type="critical" textAlign="center" message={formatMessage(failed)} />
      <LumoButton type="primary" size="large" label={formatMessage(tryAgain)} onPress={onRetry} />
    </View>
  )
}

const styles = StyleSheet.create({ failure: { gap: spacing(1) } })
