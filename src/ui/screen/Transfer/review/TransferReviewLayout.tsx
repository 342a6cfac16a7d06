import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller'
import { spacing } from '@/design-system/theme/spacing'
import { closeFlow } from '@/navigation/closeFlow'
import { ContentScrollView } from '@/navigation/ContentScrollView'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import { OutcomeUnknownNotice } from '@/ui/detail/OutcomeUnknown'
import LumoButton from '@/ui/kit/LumoButton'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { useRefetchBalancesOverviewData } from '@/money-management/balances/useRefetchBalancesOverviewData'

type Props = {
  children: ReactNode
  /** The label of the button that moves the money. */
  swipeLabel: string
  onSwipeComplete: () => void
  /** The screen cannot be left meanwhile. */
  isLoading: boolean
  /** The answer was lost. Then the button reads "Try again", and must repeat the same request. */
  isOutcomeUnknown: boolean
}

/** The frame of each review: its content, and the button that moves the money. */
export function TransferReviewLayout({
  children,
  swipeLabel,
  onSwipeComplete,
  isLoading,
  isOutcomeUnknown,
}: Props) {
  const intl = useIntl()
  const refetchBalances = useRefetchBalancesOverviewData()
  const scrollRef = useRef<KeyboardAwareScrollViewRef>(null)
  // Going back and confirming again would move the money a second time. Only Close leaves.
  useLeaveGuard(isOutcomeUnknown)
  useEffect(() => {
    if (isOutcomeUnknown) scrollRef.current?.scrollTo({ y: 0, animated: true })
  }, [isOutcomeUnknown])
  function close() {
    closeFlow()
    // The refresh after the lost answer may have failed with the same connection.
    if (isOutcomeUnknown) void refetchBalances()
  }
  return (
    <ContentScrollView
      scrollRef={scrollRef}
      keyboardStickyFooter
      navigationOptions={{
        onClose: close,
        headerBackVisible: !isOutcomeUnknown,
        gestureEnabled: !isLoading && !isOutcomeUnknown,
        preventRemove: isLoading,
      }}
      contentContainerStyle={styles.content}
      footer={
        <LumoButton
          type="primary"
          size="large"
          label={isOutcomeUnknown ? intl.formatMessage(tryAgain) : swipeLabel}
          isLoading={isLoading}
          onPress={onSwipeComplete}
        />
      }
    >
      {isOutcomeUnknown && <OutcomeUnknownNotice />}
      {children}
    </ContentScrollView>
  )
}

const styles = StyleSheet.create({ content: { padding: spacing(2), gap: spacing(2) } })
