/*
 * Asks for an email address and sends a payment's receipt to it. The typed text is trimmed and
 * checked on each render, and `send` passes a valid address to one of two mutations, depending on
 * the payment's type. Success is stored in state, and an effect then tells the caller; failure
 * shows a toast and leaves the form as it was, ready for another try.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import { FlowPage } from '@/ui/flow/FlowPage'
import LumoButton from '@/ui/kit/LumoButton'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { useFocusOnTransitionEnd } from '@/ui/money/useFocusOnTransitionEnd'
import { useBusy } from '@/utils/useBusy'
import { useLatest } from '@/utils/useLatest'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { sendReceiptMessages as messages } from './sendReceiptMessages'
import useResendEmailReceiptMutation from './useResendEmailReceiptMutation'
import useUpdatePaymentIntentReceiptEmailMutation from './useUpdatePaymentIntentReceiptEmailMutation'

/**
 * Accepts one address only, as neither side may contain a comma or a space. The last part needs 2
 * to 64 letters: the domain `shop.co` passes, while `shop` and `shop.c` don't.
 */
const emailPattern = /^[A-Z0-9a-z._%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,64}$/

type SendReceiptScreenProps = {
  paymentId: string
  /** "charge", or anything else for a payment intent. */
  paymentType?: string
  /** In minor units. */
  amount?: number
  currency?: string
  prefilledEmail?: string
  onReceiptSent: (email: string) => void
}

export function SendReceiptScreen({
  paymentId,
  paymentType,
  amount,
  currency,
  prefilledEmail = '',
  onReceiptSent,
}: SendReceiptScreenProps) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const isTransitionComplete = useFocusOnTransitionEnd()
  // The prop is only the starting value. A later change to it doesn't replace what the user has
  // typed.
  const [email, setEmail] = useState(prefilledEmail)
  const [isTouched, setIsTouched] = useState(false)
  const [sentTo, setSentTo] = useState<string>()
  const { isBusy: isSending, run } = useBusy()
  const [resend] = useIdempotentMutation(useResendEmailReceiptMutation)
  const [updateIntent] = useIdempotentMutation(useUpdatePaymentIntentReceiptEmailMutation)
  // Trimmed because the pattern is anchored at both ends, and a space left by autofill would fail
  // it. The field itself keeps the raw text.
  const address = email.trim()
  const isValid = emailPattern.test(address)

  useEffect(
    () => void track('send_receipt.opened', { object_id: paymentId, source: 'detail' }),
    [track, paymentId],
  )
  // From an effect, because the user may have closed the screen before the response.
  const latestOnReceiptSent = useLatest(onReceiptSent)
  // Once the screen has unmounted, setting `sentTo` has no effect and this doesn't run, so a late
  // response can't navigate. Reading the callback through the ref keeps it out of the
  // dependencies; otherwise a parent passing a new function on each render would be called again
  // each time.
  useEffect(() => {
    if (sentTo) latestOnReceiptSent.current(sentTo)
  }, [sentTo, latestOnReceiptSent])

  // Folds two kinds of failure into `false`: an error returned in the result and an exception.
  // Only the exception is logged here, and `send` shows the same toast for both.
  const request = async (): Promise<boolean> => {
    try {
      const { error } =
        paymentType === 'charge'
          ? await resend({
              variables: { input: { charge: paymentId, email_to: [address], email_cc: [] } },
            })
          : await updateIntent({ variables: { id: paymentId, receiptEmail: address } })
      return !error
    } catch (error) {
      AppLogger.error('[SendReceipt] Failed to send', error)
      return false
    }
  }
  const send = async () => {
    // The disabled button isn't the only way in: the keyboard's Send key also calls this, even
    // with an invalid address.
    if (!isValid) return
    // The request is awaited inside `run`, so `isSending` covers all of it and the field stays
    // read-only until the answer arrives.
    await run(async () => {
      void track('send_receipt.submitted', { object_id: paymentId, number_emails: 1, number_cc: 0 })
      if (await request()) setSentTo(address)
      else showToast('error', intl.formatMessage(messages.errorToast))
    })
  }

  // Both values are needed for the longer label. An amount of 0 counts as missing and gives the
  // fallback.
  const label =
    amount && currency
      ? intl.formatMessage(messages.sendButtonWithAmount, {
          amount: intl.formatCurrency(amount, { currency }),
        })
      : intl.formatMessage(messages.sendButtonFallback)
  // The error waits for the first blur, so it doesn't appear during the first typing, and an empty
  // field shows none. The emptiness test uses the raw text: three spaces count as input, trim to
  // nothing, fail the pattern and do show it.
  return (
    <FlowPage
      keyboardStickyFooter
      contentContainerStyle={styles.content}
      footer={
        <LumoButton
          type="primary"
          size="large"
          label={label}
          labelNumberOfLines={2}
          enabled={isValid}
          isLoading={isSending}
          onPress={() => void send()}
        />
      }
    >
      <View style={[styles.field, isSending && styles.sending]}>
        <LumoText typography="body.medium.emphasized" color="color.text">
          {intl.formatMessage(messages.emailLabel)}
        </LumoText>
        <LumoTextInput
          color="color.text"
          accessibilityLabel={intl.formatMessage(messages.emailLabel)}
          placeholder={intl.formatMessage(messages.emailPlaceholder)}
          value={email}
          onChangeText={setEmail}
          onBlur={() => setIsTouched(true)}
          onSubmitEditing={() => void send()}
          readOnly={isSending}
          autoFocus={isTransitionComplete}
          inputMode="email"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="send"
        />
        {isTouched && email !== '' && !isValid && (
          <LumoText accessibilityRole="alert" typography="body.small" color="color.text.feedback.critical">
            {intl.formatMessage(messages.invalidEmail)}
          </LumoText>
        )}
      </View>
    </FlowPage>
  )
}

/**
 * `sending` dims the field and blocks touches on it; the footer button lies outside that view and
 * shows its own loading state.
 */
const styles = StyleSheet.create({
  content: { padding: spacing(2), gap: spacing(3) },
  field: { gap: spacing(1) },
  sending: { opacity: 0.5, pointerEvents: 'none' },
})
