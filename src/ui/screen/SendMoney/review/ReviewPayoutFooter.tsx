import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { type PayoutDetails, REVIEW_PAYOUT_ROW_YOULL_PAY, type ReviewPayoutFees } from '@/money-management'
import LumoButton from '@/ui/kit/LumoButton'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { useIntl } from '@wisp/intl'
import { reviewMessages as messages } from './reviewMessages'

type Props = {
  fees: ReviewPayoutFees
  amount: PayoutDetails['amount']
  submitting: boolean
  isOutcomeUnknown: boolean
  onSubmit: () => void
}

export function ReviewPayoutFooter({ fees, amount, submitting, isOutcomeUnknown, onSubmit }: Props) {
  const { formatMessage, formatCurrency } = useIntl()
  const total = fees.rows?.find(({ id }) => id === REVIEW_PAYOUT_ROW_YOULL_PAY)
  const isLoading = total?.loading === true
  const { value, currency } = total?.amount ?? amount
  return (
    <View testID="review-payout-footer" style={styles.footer}>
      {fees.error && !isOutcomeUnknown && (
        <ErrorBanner
          type="critical"
          message={formatMessage(messages.feeEstimateError, {
            retry: (text) => (
              <LumoPressableText
                key="retry"
                testID="fee-estimate-error-retry"
                typography="label.medium"
                color="color.text.action.primary"
                onPress={fees.retry}
              >
                {text}
              </LumoPressableText>
            ),
          })}
        />
      )}
      <View style={styles.total}>
        <LumoText typography="label.large" color="color.text">
          {formatMessage(messages.youWillPay)}
        </LumoText>
        {isLoading ? (
          <LumoSpinner size="small" />
        ) : (
          <LumoText typography="heading.medium" color="color.text" style={styles.amount}>
            {formatCurrency(value, { currency: currency.toUpperCase() })}
          </LumoText>
        )}
      </View>
      <LumoButton
        testID="review-payout-submit-button"
        type="primary"
        size="large"
        label={formatMessage(isOutcomeUnknown ? tryAgain : messages.confirm)}
        // A retry sends what was confirmed, whatever has become of the estimate.
        enabled={isOutcomeUnknown || (!isLoading && !fees.error)}
        isLoading={submitting}
        onPress={onSubmit}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { gap: spacing(1.5) },
  total: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing(2),
  },
  amount: { ...tabularFigures, flexGrow: 1, textAlign: 'right' },
})
