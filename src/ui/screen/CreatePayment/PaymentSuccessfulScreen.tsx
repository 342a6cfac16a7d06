/*
 * Shows the outcome of a completed payment or a sent invoice, working from route parameters that
 * must parse before anything is drawn. The outer component records the outcome in the shared
 * store, the next one chooses the wording and handles Back, and for payments the last one offers a
 * receipt or a fresh start. The receipt depends on a query for the intent's charge, so its button
 * can become available after the screen appears.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import type { z } from 'zod'
import { SprigEvent } from '@/analytics/SprigEvent'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { router } from '@/navigation/router'
import { useBackPress } from '@/navigation/useBackPress'
import { useReportAndDismissInvalidParams } from '@/navigation/useReportAndDismissInvalidParams'
import { useParsedRouteParams } from '@/navigation/useRouteParams'
import { surveys } from '@/platform/surveys'
import StickyFormFooter from '@/ui/flow/StickyFormFooter'
import { SuccessScreen } from '@/ui/flow/SuccessScreen'
import LumoButton from '@/ui/kit/LumoButton'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import usePaymentIntentQuery from '@/ui/records/payment/queries/usePaymentIntentQuery'
import { useSendReceiptParams } from '@/ui/records/payment/useSendReceiptParams'
import { useIntl } from '@wisp/intl'
import { createPaymentMessages as messages } from './createPaymentMessages'
import { paymentSuccessfulParams } from './resultParams'
import { useCloseCreatePaymentFlow } from './useCloseCreatePaymentFlow'

const flow = '/(signedIn)/(merchant_root)/createPayment'

type PaymentSuccessfulProps = z.infer<typeof paymentSuccessfulParams>

export function PaymentSuccessfulScreen() {
  const params = useParsedRouteParams('/createPayment/paymentSuccessful', paymentSuccessfulParams)
  // Called on every render, valid or not, because a hook can't sit behind a condition. With
  // invalid parameters the component itself draws nothing.
  useReportAndDismissInvalidParams({
    isValid: Boolean(params),
    message: 'PaymentSuccessfulScreen: invalid params',
  })
  const paymentType = params?.paymentType
  const paymentIntentId = params?.paymentIntentId
  // Depends on the two values and not on `params`, so a newly parsed object with equal contents
  // doesn't write the outcome again. A missing intent id doesn't stop the success from being
  // recorded.
  useEffect(() => {
    if (!paymentType) return
    createPaymentStore.setFlowOutcome(true, paymentIntentId)
    createPaymentStore.setSelectedPaymentType(paymentType)
  }, [paymentType, paymentIntentId])

  return params ? <PaymentSuccessful {...params} /> : null
}

/**
 * Whatever isn't named here is gathered in `payment` and passed on to `NextSteps`, so a new field
 * in the schema ends up there too.
 */
function PaymentSuccessful({
  formattedAmount,
  paymentType,
  customerName = '',
  isEarlier,
  ...payment
}: PaymentSuccessfulProps) {
  const intl = useIntl()
  const close = useCloseCreatePaymentFlow()
  const isInvoice = paymentType === 'invoice_payment'
  // Matters only for payments: an invoice takes its own title and text below, whatever `isEarlier`
  // says.
  const paid = isEarlier
    ? { title: messages.earlierPaymentSuccessful, text: messages.earlierPaymentSuccessfulDescription }
    : { title: messages.paymentSuccessful, text: messages.paymentSuccessfulDescription }

  useEffect(() => surveys.trackAndPresent(SprigEvent.PAYMENT_SUCCESS, { type: paymentType }), [paymentType])
  // Back closes the whole flow as successful, so the user doesn't return to a payment step that is
  // already done.
  useBackPress(() => close({ wasSuccessful: true }))

  return (
    <Surface fill>
      <SuccessScreen
        title={intl.formatMessage(isInvoice ? messages.invoiceSent : paid.title)}
        subtitle={
          isInvoice
            ? intl.formatMessage(messages.invoiceSentDescription, { amount: formattedAmount, customerName })
            : intl.formatMessage(paid.text, { amount: formattedAmount })
        }
      />
      {!isInvoice && <NextSteps {...payment} />}
    </Surface>
  )
}

type NextStepsProps = Pick<
  PaymentSuccessfulProps,
  'paymentIntentId' | 'amount' | 'currency' | 'customerEmail'
>

function NextSteps({ paymentIntentId = '', amount = '', currency = '', customerEmail = '' }: NextStepsProps) {
  const intl = useIntl()
  // Without an intent id the query is skipped and `charge` stays undefined, just as it does while
  // the response is on its way.
  const { data } = usePaymentIntentQuery({
    variables: { input: { intent: paymentIntentId } },
    skip: !paymentIntentId,
  })
  const charge = data?.v1PaymentIntentsIntent?.latestCharge
  const receipt = useSendReceiptParams(charge?.receiptUrl, charge?.id, paymentIntentId)

  const sendReceipt = () => {
    // Matches the button's `enabled` test, and also narrows the type for the spread below.
    if (!receipt) return
    // The named keys come after the spread, so this screen's amount and currency win over any of
    // the same name in `receipt`.
    const params = { ...receipt, amount, currency, prefilledEmail: customerEmail }
    router.push({ pathname: `${flow}/sendReceipt`, params })
  }
  // The origin route is read before the reset and written back after it, so the new payment still
  // knows where the flow was opened from. `replace` takes this result off the stack, so Back from
  // the new form doesn't lead to it.
  const startAgain = () => {
    const originRoute = createPaymentStore.getOriginRoute()
    createPaymentStore.reset()
    if (originRoute) createPaymentStore.setOriginRoute(originRoute)
    router.replace({ pathname: flow, params: { source: 'create_another' } })
  }

  return (
    <StickyFormFooter style={styles.footer}>
      <LumoButton
        type="primary"
        size="large"
        label={intl.formatMessage(messages.sendReceipt)}
        enabled={receipt !== null}
        onPress={sendReceipt}
      />
      <View style={styles.link}>
        <LumoPressableText
          typography="label.large.emphasized"
          color="color.text.action.primary"
          onPress={startAgain}
        >
          {intl.formatMessage(messages.newTransaction)}
        </LumoPressableText>
      </View>
    </StickyFormFooter>
  )
}

const styles = StyleSheet.create({
  footer: { padding: spacing(2), gap: spacing(2) },
  link: { alignItems: 'center', paddingVertical: spacing(1) },
})
