/*
 * Asks in a bottom sheet whether to freeze a card. The parent owns both the visibility and the
 * loading flag, and hears the answer through onConfirm and onCancel. The sheet's close request,
 * the cancel button and leaving the app share one function, which does nothing while the card is
 * being frozen.
 */
import { StyleSheet, Text, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { DSNativeBottomSheet } from '@/design-system/sheet/DSNativeBottomSheet'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useLeaveApp } from '@/platform/useLeaveApp'
import { useIntl } from '@wisp/intl'
import { freezeMessages as messages } from './cardDetailsMessages'

type Props = {
  visible: boolean
  /** Locks the sheet while the card is being frozen. */
  loading: boolean
  onConfirm: () => void
  /**
   * Not called while loading is true.
   */
  onCancel: () => void
}

export function FreezeCardConfirmationBottomSheet({ visible, loading, onConfirm, onCancel }: Props) {
  const intl = useIntl()
  const { background, text } = useSemanticColors()
  // A running freeze keeps the sheet open, so that a failure can be answered with another try.
  // After a success the parent hides it.
  const close = () => {
    if (!loading) onCancel()
  }
  // The hook runs on each render, also while the sheet is hidden, so visible is checked to avoid
  // cancelling a question that nobody was asked.
  useLeaveApp(() => {
    if (visible) close()
  })
  return (
    <DSNativeBottomSheet
      visible={visible}
      dismissible={!loading}
      onRequestClose={close}
      showToastHost
      backgroundColor={background.surface}
      title={intl.formatMessage(messages.title2026)}
      content={
        <Text style={[TYPOGRAPHY.bodySmall, styles.warning, { color: text.primary }]}>
          {intl.formatMessage(messages.warning)}
        </Text>
      }
      footer={
        <View style={styles.footer}>
          <DSButton
            size="large"
            label={intl.formatMessage(messages.confirm2026)}
            isLoading={loading}
            onPress={() => onConfirm()}
          />
          <DSButton
            size="large"
            type="tertiary"
            label={intl.formatMessage(messages.cancel)}
            enabled={!loading}
            onPress={close}
          />
        </View>
      }
    />
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  warning: { paddingHorizontal: padding.spacing5, paddingTop: padding.spacing3 },
  footer: { flex: 1, gap: padding.spacing3 },
})
