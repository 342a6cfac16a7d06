/*
 * Shows the end of a refund that the server accepted, whether the money has gone back or a step is
 * still missing. The status is looked up once, and the result decides icon, title and subtitle
 * together, so that they cannot contradict each other. The Done button leaves the closing to the
 * caller.
 */
import { StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import { InfoIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useTouchPause } from '@/platform/touchPause'
import { doubleTapPause } from '@/platform/touchPause.types'
import { SuccessScreen } from '@/ui/flow/SuccessScreen'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'
import { findMissingStep, refundMessages as messages } from './refundMessages'

type RefundSuccessContentProps = {
  amount: number
  currency: string
  /** Missing for a refund by the card reader, which is made at once. */
  status?: string | null
  /**
   * `RefundOutcome` also acknowledges the operation here, so that the banner does not show it
   * again.
   */
  onDone: () => void
}

export function RefundSuccessContent({ amount, currency, status, onDone }: RefundSuccessContentProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // For 1000 usd, `pending` gives "Refund started" with $10.00 still being processed, while no
  // status gives "Refund successful".
  const missingStep = findMissingStep(status)
  const money = intl.formatCurrency(amount, { currency })
  return (
    <SafeAreaView style={styles.area}>
      <SuccessScreen
        icon={missingStep && <InfoIcon width={48} height={48} fill={wispColor('color.icon', isDark)} />}
        title={intl.formatMessage(missingStep ? messages.startedTitle : messages.successTitle)}
        subtitle={intl.formatMessage(missingStep ?? messages.successSubtitle, { amount: money })}
      />
      <View {...useTouchPause(doubleTapPause, 'opened')} style={styles.done}>
        <LumoButton
          type="primary"
          size="medium"
          label={intl.formatMessage(messages.doneButton)}
          onPress={onDone}
        />
      </View>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ area: { flex: 1 }, done: { margin: spacing(2) } })
