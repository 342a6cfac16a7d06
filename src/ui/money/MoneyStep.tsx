import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller'
import { WarningCircleIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { leaveAnyway } from '@/navigation/leaveAnyway'
import { useFlow } from '@/navigation/useFlow'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import { LiveRegion } from '@/platform/liveRegion'
import { LumoNotice } from '@/ui/detail/LumoNotice'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import LumoButton from '@/ui/kit/LumoButton'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { message, useIntl } from '@wisp/intl'
import { EarlierPaymentDialog } from './EarlierPaymentDialog'

/** What a step knows from its `useSubmission`. */
type MoneyStepState = {
  /** May stay true until the result shows. */
  isSubmitting: boolean
  /** The money may have moved. */
  isOutcomeUnknown: boolean
}

/**
 * Keeps the user in the step while it moves money, and after a lost answer: going back and confirming again would move it
 * twice. Then only the returned function leaves, by running `close` past all guards, and Back calls `onBackBlocked`.
 */
export function useMoneyStep(
  { isSubmitting, isOutcomeUnknown }: MoneyStepState,
  onBackBlocked?: () => void,
): (close: () => void) => void {
  const moneyMoved = useMoneyMoved()
  useLeaveGuard(isSubmitting || isOutcomeUnknown, ({ isHeldBack }) => {
    if (isHeldBack && isOutcomeUnknown) onBackBlocked?.()
  })
  useEffect(() => {
    if (isOutcomeUnknown) moneyMoved()
  }, [isOutcomeUnknown, moneyMoved])
  return (close) => {
    leaveAnyway(close)
    // The refetch after the lost answer may have failed with the same connection.
    if (isOutcomeUnknown) moneyMoved()
  }
}

type Props = MoneyStepState & {
  title?: string
  /** Moves the money. After a lost answer it reads "Try again", and has to repeat the same request. */
  button?: { label: string; isEnabled?: boolean; onPress: () => void; testID?: string } | undefined
  /** Stands above the button. */
  footer?: ReactNode
  /** Defaults to closing the flow. */
  onClose?: () => void
  /** Scrolls to the top when it changes: that is where notices stand, and the button is always in reach. */
  news?: unknown
  children: ReactNode
}

/** The step that moves money: what it is about, and the button that does it. */
export function MoneyStep({
  isSubmitting,
  isOutcomeUnknown,
  title,
  button,
  footer,
  onClose,
  news,
  children,
}: Props) {
  const intl = useIntl()
  const flow = useFlow()
  const leave = useMoneyStep({ isSubmitting, isOutcomeUnknown })
  const scrollRef = useRef<KeyboardAwareScrollViewRef>(null)
  useEffect(() => {
    if (isOutcomeUnknown || news) scrollRef.current?.scrollTo({ y: 0, animated: true })
  }, [isOutcomeUnknown, news])

  const close = onClose ?? flow.close
  return (
    <ContentScrollView
      scrollRef={scrollRef}
      keyboardStickyFooter
      navigationOptions={{
        title,
        onClose: isOutcomeUnknown ? () => leave(close) : close,
        headerBackVisible: !isOutcomeUnknown,
        gestureEnabled: !isSubmitting && !isOutcomeUnknown,
        preventRemove: isSubmitting,
      }}
      contentContainerStyle={styles.content}
      footer={
        button && (
          <>
            {footer}
            <LumoButton
              testID={button.testID}
              type="primary"
              size="large"
              label={isOutcomeUnknown ? intl.formatMessage(tryAgain) : button.label}
              labelNumberOfLines={2}
              // A retry sends what was confirmed, whatever has changed since.
              enabled={isOutcomeUnknown || button.isEnabled}
              isLoading={isSubmitting}
              onPress={button.onPress}
            />
          </>
        )
      }
    >
      {isOutcomeUnknown && <OutcomeUnknownNotice />}
      {children}
      {button && <EarlierPaymentDialog confirmText={button.label} />}
    </ContentScrollView>
  )
}

const texts = {
  title: message({
    id: 'tillbook_app.components.outcomeUnknown.title',
    defaultMessage: 'This money may have moved',
  }),
  explanation: message({
    id: 'tillbook_app.components.outcomeUnknown.explanation',
    defaultMessage:
      'Trying again is safe: it will not move twice. If you close instead, check your balances and activity before you start again.',
  }),
}

function OutcomeUnknownNotice() {
  const intl = useIntl()
  const title = intl.formatMessage(texts.title)
  const explanation = intl.formatMessage(texts.explanation)
  return (
    <LiveRegion accessibilityLiveRegion="assertive" text={`${title}. ${explanation}`} style={styles.notice}>
      <LumoNotice type="caution" icon={WarningCircleIcon} heading={title} messageText={explanation} />
    </LiveRegion>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: spacing(2), gap: spacing(2) },
  // The notice has a margin of its own.
  notice: { marginBottom: -spacing(2) },
})
