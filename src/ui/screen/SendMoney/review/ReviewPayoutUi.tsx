/*
 * Turns the state of the review into a screen: a spinner while loading, a message with a retry on
 * error, and the full review with footer and confirm button on success. The title and the way to
 * close are there in all three. The user's two choices are kept at this level because the content
 * changes them and the button sends them.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import type { Purpose, ReviewPayoutState } from '@/money-management'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { MoneyStep } from '@/ui/money/MoneyStep'
import { useIntl } from '@wisp/intl'
import { ReviewPayoutContent } from './ReviewPayoutContent'
import { isTotalKnown, ReviewPayoutFooter } from './ReviewPayoutFooter'
import { reviewMessages as messages } from './reviewMessages'

export function ReviewPayoutUi({ onClose, ...review }: ReviewPayoutState & { onClose: () => void }) {
  const { formatMessage } = useIntl()
  // Both choices start as off: no purpose, and no notice to the recipient.
  const [purpose, setPurpose] = useState<Purpose>()
  const [notifyRecipient, setNotifyRecipient] = useState(false)
  // Testing this constant also narrows `review` to its success state, so fees, payout details and
  // `onSubmit` are read only where they exist.
  const isReady = review.status === 'success'
  // `news` is set while a moved rate or a failed rate check is on show. The tests expect a tap
  // that follows at once to send nothing. The confirm button is absent until the review has
  // loaded, and disabled while the total is loading or its estimate has failed.
  return (
    <MoneyStep
      title={formatMessage(messages.title)}
      isSubmitting={review.submitting}
      isOutcomeUnknown={isReady && review.isOutcomeUnknown}
      onClose={onClose}
      news={isReady && (review.rateValidationError || review.rateUpdate)}
      footer={
        isReady && (
          <ReviewPayoutFooter
            fees={review.fees}
            amount={review.payoutDetails.amount}
            isOutcomeUnknown={review.isOutcomeUnknown}
          />
        )
      }
      button={
        isReady
          ? {
              testID: 'review-payout-submit-button',
              label: formatMessage(messages.confirm),
              isEnabled: isTotalKnown(review.fees),
              // The choices are read at the time of the press. `void` drops the promise, since the
              // outcome comes back through the review state and the callbacks given to the review.
              onPress: () => void review.onSubmit('', purpose, notifyRecipient ? 'configured' : 'none'),
            }
          : undefined
      }
    >
      {isReady && (
        <ReviewPayoutContent
          {...review}
          purpose={purpose}
          setPurpose={setPurpose}
          notifyRecipient={notifyRecipient}
          onNotifyRecipientChange={setNotifyRecipient}
        />
      )}
      {review.status === 'loading' && (
        <View style={styles.centred}>
          <LumoSpinner size="large" />
        </View>
      )}
      {review.status === 'error' && (
        <View testID="error-view" style={styles.centred}>
          <LumoText typography="body.medium" color="color.text.subdued" style={styles.error}>
            {formatMessage(messages.error)}
          </LumoText>
          <LumoButton
            type="secondary"
            size="medium"
            label={formatMessage(tryAgain)}
            onPress={review.onRetry}
          />
        </View>
      )}
    </MoneyStep>
  )
}

const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing(2) },
  error: { textAlign: 'center' },
})
