import { ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { WarningIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'
import { refundMessages as messages } from './refundMessages'

type RefundFailureContentProps = { message: string; onRetry: () => void; onDone: () => void }

export function RefundFailureContent({ message, onRetry, onDone }: RefundFailureContentProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const badge = { backgroundColor: wispColor('color.background.feedback.critical.subdued', isDark) }
  return (
    <SafeAreaView style={styles.area}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <View style={[styles.badge, badge]}>
          <WarningIcon width={32} height={32} fill={wispColor('color.icon.feedback.critical', isDark)} />
        </View>
        <LumoText
          accessibilityRole="header"
          typography="heading.medium"
          color="color.text"
          style={styles.centred}
        >
          {intl.formatMessage(messages.errorTitle)}
        </LumoText>
        {message ? (
          <LumoText typography="body.medium" color="color.text.subdued" style={styles.centred}>
            {message}
          </LumoText>
        ) : null}
      </ScrollView>
      <View style={styles.buttons}>
        <LumoButton
          type="primary"
          size="medium"
          label={intl.formatMessage(messages.retryRefund)}
          onPress={onRetry}
        />
        <LumoButton
          type="secondary"
          size="medium"
          label={intl.formatMessage(messages.doneButton)}
          onPress={onDone}
        />
      </View>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(1),
    padding: spacing(3),
  },
  badge: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing(1),
  },
  centred: { textAlign: 'center' },
  buttons: { gap: spacing(1), padding: spacing(2) },
})
