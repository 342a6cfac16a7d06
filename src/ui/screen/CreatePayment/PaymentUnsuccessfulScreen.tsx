/*
 * Tells the user that a payment failed or couldn't be confirmed, using an error code and message
 * from the route. The outer component parses the parameters and reports bad ones; the inner one
 * turns them into a title and an explanation. Unlike the success screen, it writes nothing to the
 * payment store.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { WarningCircleIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useReportAndDismissInvalidParams } from '@/navigation/useReportAndDismissInvalidParams'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { MessageText } from '@/ui/kit/MessageText'
import { useIntl } from '@wisp/intl'
import { createPaymentMessages as messages } from './createPaymentMessages'
import { OUTCOME_UNKNOWN, paymentUnsuccessfulParams } from './resultParams'

export function PaymentUnsuccessfulScreen() {
  const params = useParsedRouteParams('/createPayment/paymentUnsuccessful', paymentUnsuccessfulParams)
  useReportAndDismissInvalidParams({
    isValid: Boolean(params),
    message: 'PaymentUnsuccessfulScreen: invalid params',
  })
  return params ? <PaymentUnsuccessful {...params} /> : null
}

function PaymentUnsuccessful({ errorMessage, errorCode }: { errorMessage?: string; errorCode?: string }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // The card code is tested first, so its text replaces any message that came with it. `||` rather
  // than `??` gives an empty message the general text as well.
  const explanation =
    errorCode === 'CARD_NOT_SUPPORTED'
      ? intl.formatMessage(messages.cardNotSupported)
      : errorMessage || intl.formatMessage(messages.somethingWentWrong)
  // Chosen separately from the explanation. `OUTCOME_UNKNOWN` without a message gives the
  // `paymentNotConfirmed` title above the `somethingWentWrong` text, so an unsettled payment isn't
  // announced as a failed one.
  const title = errorCode === OUTCOME_UNKNOWN ? messages.paymentNotConfirmed : messages.paymentUnsuccessful
  return (
    <Surface fill>
      <ScrollView {...scrollRegionProps} alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <WarningCircleIcon width={48} height={48} fill={wispColor('color.text.action.destructive', isDark)} />
        <View>
          <MessageText title={intl.formatMessage(title)} subtitle={explanation} />
        </View>
      </ScrollView>
    </Surface>
  )
}

/**
 * Centring needs `flexGrow`, since the content would otherwise be only as tall as its text. A long
 * explanation can still scroll.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(2),
    padding: spacing(3),
  },
})
