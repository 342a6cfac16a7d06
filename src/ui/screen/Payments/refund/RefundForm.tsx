import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { useIntl } from '@wisp/intl'
import { refundMessages as messages } from './refundMessages'
import type { RefundParams } from './refundParams'
import type { RefundAmount } from './useRefundAmount'

type RefundFormProps = {
  params: RefundParams
  refund: RefundAmount
  /** Shown below the amount: why the refund cannot be made. */
  problem?: ReactNode
  children?: ReactNode
  /** The buttons. */
  footer: ReactNode
  /** Blocks leaving the form while the refund is in progress. */
  isHeld?: boolean
}

/** The amount form shared by online and in-person refunds. The caller supplies other fields and the buttons. */
export function RefundForm({ params, refund, problem, children, footer, isHeld = false }: RefundFormProps) {
  const intl = useIntl()
  // In large text the disclaimer scrolls: pinned above the keyboard, it would leave no room for the amount.
  const isLarge = useRowStacking().stackAccessories
  const close = useRouterSafeModalDismiss()
  // Without a known limit there is nothing to check the amount against.
  if (Number.isNaN(refund.remaining) && !isHeld) return <ContentErrorView />

  const { currency } = params
  const remaining = intl.formatCurrency(refund.remaining, { currency })
  const title = intl.formatMessage(messages.title, {
    amount: intl.formatCurrency(params.amount, { currency }),
  })
  const disclaimer = (
    <LumoText typography="body.small" color="color.text.subdued" style={styles.centered}>
      {intl.formatMessage(messages.refundDisclaimer)}
    </LumoText>
  )
  return (
    <ContentScrollView
      keyboardStickyFooter
      navigationOptions={{ title, onClose: close, preventRemove: isHeld }}
      footer={
        <>
          {!isLarge && disclaimer}
          {footer}
        </>
      }
    >
      <View style={styles.amount}>
        <LumoText typography="body.medium" color="color.text.subdued">
          {intl.formatMessage(messages.refundAmount)}
        </LumoText>
        <AmountInputPOS
          amount={refund.amount}
          currency={currency}
          onAmountChange={refund.setAmount}
          isPrefilled={refund.isPrefilled}
          size="large"
        />
        <LumoText typography="body.medium" color="color.text.subdued" style={styles.centered}>
          {intl.formatMessage(messages.remainingAmount, { amount: remaining })}
        </LumoText>
        {refund.isTooHigh && (
          <InlineErrorMessage text={intl.formatMessage(messages.amountTooHigh, { maxAmount: remaining })} />
        )}
        {problem}
      </View>
      {children}
      {isLarge && <View style={styles.note}>{disclaimer}</View>}
    </ContentScrollView>
  )
}

const styles = StyleSheet.create({
  amount: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(1),
    padding: spacing(2),
  },
  note: { padding: spacing(2) },
  centered: { textAlign: 'center' },
})
