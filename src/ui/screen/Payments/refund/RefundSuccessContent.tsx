import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { spacing } from '@/design-system/theme/spacing'
import { SuccessScreen } from '@/ui/detail/SuccessScreen'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'
import { refundMessages as messages } from './refundMessages'

type RefundSuccessContentProps = { amount: number; currency: string; onDone: () => void }

export function RefundSuccessContent({ amount, currency, onDone }: RefundSuccessContentProps) {
  const intl = useIntl()
  const money = intl.formatCurrency(amount, { currency })
  return (
    <SafeAreaView style={styles.area}>
      <SuccessScreen
        title={intl.formatMessage(messages.successTitle)}
        subtitle={intl.formatMessage(messages.successSubtitle, { amount: money })}
      />
      <LumoButton
        type="primary"
        size="medium"
        label={intl.formatMessage(messages.doneButton)}
        onPress={onDone}
        style={styles.done}
      />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ area: { flex: 1 }, done: { margin: spacing(2) } })
