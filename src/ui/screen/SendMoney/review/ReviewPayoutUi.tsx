import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import type { Purpose, ReviewPayoutState } from '@/money-management'
import { ContentScrollView } from '@/navigation/ContentScrollView'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { ReviewPayoutContent } from './ReviewPayoutContent'
import { ReviewPayoutFooter } from './ReviewPayoutFooter'
import { reviewMessages as messages } from './reviewMessages'

type Props = ReviewPayoutState & {
  onClose: () => void
  /** Closes the flow without knowing whether the payout was made, past any guard. */
  onGiveUp: () => void
}

export function ReviewPayoutUi({ onClose, onGiveUp, ...review }: Props) {
  const { formatMessage } = useIntl()
  const [purpose, setPurpose] = useState<Purpose>()
  const [notifyRecipient, setNotifyRecipient] = useState(false)
  const isReady = review.status === 'success'
  const { submitting } = review
  const isOutcomeUnknown = isReady && review.isOutcomeUnknown

  // Going back and sending again would be a second payout. Only Close leaves, and it does not ask.
  useLeaveGuard(isOutcomeUnknown)
  const scrollRef = useScrollToNews(
    isReady && (review.isOutcomeUnknown || review.rateValidationError || review.rateUpdate),
  )

  return (
    <ContentScrollView
      scrollRef={scrollRef}
      navigationOptions={{
        title: formatMessage(messages.title),
        onClose: isOutcomeUnknown ? onGiveUp : onClose,
        headerBackVisible: !isOutcomeUnknown,
        gestureEnabled: !submitting && !isOutcomeUnknown,
        preventRemove: submitting,
      }}
      contentContainerStyle={styles.content}
      footer={
        isReady && (
          <ReviewPayoutFooter
            fees={review.fees}
            amount={review.payoutDetails.amount}
            submitting={submitting}
            isOutcomeUnknown={isOutcomeUnknown}
            onSubmit={() => void review.onSubmit('', purpose, notifyRecipient ? 'configured' : 'none')}
          />
        )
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
    </ContentScrollView>
  )
}

/** Notices are at the top, and Confirm is always in reach. */
function useScrollToNews(news: unknown) {
  const scrollRef = useRef<KeyboardAwareScrollViewRef>(null)
  useEffect(() => {
    if (news) scrollRef.current?.scrollTo({ y: 0, animated: true })
  }, [news])
  return scrollRef
}

const styles = StyleSheet.create({
  content: { padding: spacing(2), gap: spacing(3) },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing(2) },
  error: { textAlign: 'center' },
})
