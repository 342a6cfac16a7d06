/*
 * Shows the refund form until the user sends a refund, then shows that refund's outcome in its
 * place. The operation itself lives in the shared context, and this component remembers only the
 * intent it sent. Comparing that intent with the one in the context tells its own refund from one
 * begun elsewhere. While another refund is being submitted, the button is disabled and a note says
 * why.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSwitch from '@/ui/kit/LumoSwitch'
import { useIntl } from '@wisp/intl'
import { RefundForm } from './RefundForm'
import type { RefundIntent } from './RefundIntent'
import { refundMessages as messages } from './refundMessages'
import { useRefundOperation } from './RefundOperationContext'
import { RefundOutcome } from './RefundOutcome'
import type { RefundParams } from './refundParams'
import { useRefundAmount } from './useRefundAmount'

/** The refund form, then the refund's progress and outcome. The refund continues if this screen closes. */
export function OnlineRefund({ params }: { params: RefundParams }) {
  const intl = useIntl()
  const { operation, submit, unreadCharges } = useRefundOperation()
  const refund = useRefundAmount(params)
  const [isFraudulent, setFraudulent] = useState(false)
  // The intent sent from this screen. It is compared by identity, so an equal copy would count as
  // another refund.
  const [asked, setAsked] = useState<RefundIntent>()
  // Without an operation in the context nothing counts as other, so after a send the outcome stays
  // in place and receives `undefined` rather than giving way to the form.
  const isOther = operation !== undefined && operation.intent !== asked
  if (asked && !isOther) return <RefundOutcome operation={operation} />

  const { chargeId, paymentIntentId, currency, paymentMethodType } = params
  // This screen's own refund has already returned its outcome above, so an operation still
  // submitting here belongs to another one.
  const isWaitingForOther = operation?.kind === 'submitting'
  // The refundable amount is unknown until the charge has been refetched.
  const isUnread = unreadCharges.includes(chargeId)

  // On a double tap both calls see the same `asked`, say undefined. The first updater finds
  // undefined and stores intent A; the second finds A, which differs from `asked`, and keeps it.
  const send = () => {
    // The same object must go to both `setAsked` and `submit`, or the identity check above would
    // treat this refund as another one.
    const intent: RefundIntent = {
      chargeId,
      paymentIntentId,
      amount: refund.amount,
      amountRefunded: refund.refunded,
      currency,
      paymentMethodType,
      reason: isFraudulent ? 'fraudulent' : undefined,
    }
    // On a double tap before the next render, only the first intent is sent, so that is the one to keep.
    setAsked((latest) => (latest === asked ? intent : latest))
    submit(intent)
  }

  return (
    <RefundForm
      params={params}
      refund={refund}
      problem={
        isWaitingForOther && (
          <LumoText typography="body.small" color="color.text.subdued" style={styles.centered}>
            {intl.formatMessage(messages.anotherRefundInProgress)}
          </LumoText>
        )
      }
      footer={
        <LumoButton
          type="primary"
          size="large"
          label={intl.formatMessage(messages.refundButton)}
          enabled={refund.isValid && !isWaitingForOther && !isUnread}
          isLoading={isUnread}
          onPress={send}
        />
      }
    >
      <FraudSwitch value={isFraudulent} onChange={setFraudulent} />
    </RefundForm>
  )
}

/**
 * The label is also given to the switch, because the visible text is a separate element and
 * wouldn't name the control for screen readers.
 */
function FraudSwitch({ value, onChange }: { value: boolean; onChange: (value: boolean) => void }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const label = intl.formatMessage(messages.markAsFraudulent)
  return (
    <View style={[styles.row, { borderTopColor: wispColor('color.border', isDark) }]}>
      <LumoText typography="body.medium" color="color.text" style={styles.label}>
        {label}
      </LumoText>
      <LumoSwitch accessibilityLabel={label} value={value} onValueChange={onChange} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(2),
    marginHorizontal: spacing(2),
    paddingVertical: spacing(2),
    borderTopWidth: 1,
  },
  label: { flexShrink: 1 },
  centered: { textAlign: 'center' },
})
