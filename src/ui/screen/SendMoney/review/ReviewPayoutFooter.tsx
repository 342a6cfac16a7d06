/*
 * Shows what the payout will cost in total, and a way to retry when the fees could not be
 * estimated. The total is looked up among the fee rows, and the same lookup decides whether the
 * payout may be confirmed, so the button and the figure follow the same data.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { type PayoutDetails, REVIEW_PAYOUT_ROW_YOULL_PAY, type ReviewPayoutFees } from '@/money-management'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { useIntl } from '@wisp/intl'
import { reviewMessages as messages } from './reviewMessages'

type Props = {
  fees: ReviewPayoutFees
  amount: PayoutDetails['amount']
  isOutcomeUnknown: boolean
}

/**
 * Undefined if there are no rows or none of them is the total. That counts as nothing to wait for:
 * unless there is an error, `isTotalKnown` is then true, which lets a user without access to fees
 * send a payout.
 */
const findTotal = ({ rows }: ReviewPayoutFees) => rows?.find(({ id }) => id === REVIEW_PAYOUT_ROW_YOULL_PAY)

/** Whether the user sees what the payout will cost. */
export const isTotalKnown = (fees: ReviewPayoutFees) => !fees.error && !findTotal(fees)?.loading

export function ReviewPayoutFooter({ fees, amount, isOutcomeUnknown }: Props) {
  const { formatMessage, formatCurrency } = useIntl()
  const total = findTotal(fees)
  // Falls back to the payout amount itself. A payout of $100.00 shows $101.63 with its fee and
  // tax, and $100.00 when there is no total row.
  const { value, currency } = total?.amount ?? amount
  return (
    <View testID="review-payout-footer" style={styles.footer}>
      {fees.error && !isOutcomeUnknown && (
        <ErrorBanner
          type="critical"
          message={formatMessage(messages.feeEstimateError, {
            // Receives the words that the message marks as the link, so the wording decides where
            // the link stands in the sentence.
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
        {total?.loading ? (
          <LumoSpinner size="small" />
        ) : (
          <LumoText typography="heading.medium" color="color.text" style={styles.amount}>
            {formatCurrency(value, { currency: currency.toUpperCase() })}
          </LumoText>
        )}
      </View>
    </View>
  )
}

/**
 * On a narrow screen the amount wraps below its label and still ends at the right edge.
 */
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
