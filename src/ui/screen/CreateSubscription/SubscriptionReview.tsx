/*
 * Shows the picked items with their counters, the previewed total and the payment method, and
 * creates the subscription on confirmation. The items in the shared store feed the invoice
 * preview; its amount due and the chosen payment method then go to `useCreateSubscription`. The
 * flags from that hook lock the rows and the add button, decide how the step can be left and
 * reveal the notice about an unknown outcome. The header's close button and Back share one exit
 * dialog, which closes the flow when confirmed.
 */
import { useFocusEffect, useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { type ReactNode, useCallback, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { router } from '@/navigation/router'
import { useBackPress } from '@/navigation/useBackPress'
import { useFlow } from '@/navigation/useFlow'
import { useOpenDetail } from '@/navigation/openDetail'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { FlowPage } from '@/ui/flow/FlowPage'
import { Counter } from '@/ui/kit/Counter'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import LumoButton from '@/ui/kit/LumoButton'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { EarlierPaymentDialog } from '@/ui/money/EarlierPaymentDialog'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { useMoneyStep } from '@/ui/money/MoneyStep'
import { useIntl } from '@wisp/intl'
import { reviewMessages as messages } from './createSubscriptionMessages'
import { showCloseIconInHeader } from './showCloseIconInHeader'
import { type SubscriptionItem, useSubscriptionCreateStore } from './subscriptionCreateStore'
import { useChargedPaymentMethod } from './useChargedPaymentMethod'
import { useCreateSubscription } from './useCreateSubscription'
import { useInvoicePreview } from './useInvoicePreview'
import { useSubscribedCustomer } from './useSubscribedCustomer'

type Preview = ReturnType<typeof useInvoicePreview>
type Payer = ReturnType<typeof useChargedPaymentMethod>

/** The last step of a new subscription: its lines, what they will cost, and the button that starts it. */
export function SubscriptionReview() {
  const { formatMessage } = useIntl()
  const { isDark } = useTheme()
  const customer = useSubscribedCustomer()
  // String keys such as `price_a` keep their insertion order, so the rows stand in the order of
  // the picks, and a new quantity does not move its row.
  const items = Object.values(useSubscriptionCreateStore().selection.items)
  const preview = useInvoicePreview(customer.customerId, items)
  const payer = useChargedPaymentMethod(customer.customerId)

  const flow = useFlow()
  const showUnpaid = useShowUnpaid()
  // The amount comes from the same invoice as the displayed total, so what is confirmed is what is
  // shown. It is undefined as long as there is no invoice; `canCreate` is false then.
  const creation = useCreateSubscription({
    customer,
    amount: preview.invoice?.amountDue,
    paymentMethodId: payer.chosenMethodId,
    onCreated: flow.close,
    onPaymentOutstanding: showUnpaid,
  })
  const { isSubmitting, isLocked, isOutcomeUnknown } = creation
  const exitDialog = useExitDialog(creation)

  // A payer that is still loading or has failed blocks the button even when the total is there,
  // because the method to be charged is not settled yet. An unknown outcome bypasses this check
  // and the lock at the button, so that confirming again stays possible.
  const canCreate = items.length > 0 && preview.invoice !== undefined && !payer.isLoading && !payer.error

  // Pushes a new instance of the first step instead of going back, so this review stays mounted
  // beneath it and shows the added item on return.
  const addProduct = () =>
    router.push({ pathname: '/(signedIn)/(merchant_root)/createSubscription', params: customer })

  return (
    <FlowPage
      keyboardStickyFooter
      contentContainerStyle={styles.content}
      footerStyle={[styles.footer, { borderTopColor: wispColor('color.border', isDark) }]}
      footer={
        <LumoButton
          type="primary"
          size="large"
          label={formatMessage(messages.confirmButton)}
          // The customer must never be charged another total than the one shown.
          enabled={isOutcomeUnknown || (canCreate && !isLocked)}
          isLoading={isSubmitting}
          onPress={creation.create}
        />
      }
    >
      {items.map((item) => (
        <ItemRow key={item.priceId} item={item} isLocked={isLocked} />
      ))}
      <LumoPressableText
        typography="label.medium.emphasized"
        color="color.text.action.primary"
        disabled={isLocked}
        onPress={addProduct}
        style={styles.add}
      >
        {formatMessage(messages.addAnotherProductButton)}
      </LumoPressableText>
      <Total preview={preview} payer={payer} isEmpty={items.length === 0} />
      <PaymentMethodSentence customer={customer} payer={payer} invoice={preview.invoice} />
      {isOutcomeUnknown && (
        <View style={styles.notice}>
          <ErrorBanner type="attention" showIcon message={formatMessage(messages.unknownOutcome)} />
        </View>
      )}
      {exitDialog}
      <EarlierPaymentDialog confirmText={formatMessage(messages.confirmButton)} />
    </FlowPage>
  )
}

/** Opens the new subscription in place of the flow, once nothing covers that: it would close the password form too. */
function useShowUnpaid() {
  const openDetail = useOpenDetail()
  // Kept as state and not acted on at once: if something covers this screen when the id arrives,
  // the effect below waits until the screen has focus again.
  const [subscriptionId, setSubscriptionId] = useState<string>()
  // Runs on focus, and while focused whenever the callback changes. Hence `useCallback`: with a
  // new function in each render, the detail could be opened repeatedly.
  useFocusEffect(
    useCallback(() => {
      if (subscriptionId) openDetail?.('subscription', { subscriptionId })
    }, [subscriptionId, openDetail]),
  )
  return setSubscriptionId
}

/** Asks before the lines are lost: on the header's close button, and on Back unless that leads to an earlier step. */
function useExitDialog(creation: ReturnType<typeof useCreateSubscription>): ReactNode {
  const { isSubmitting, isLocked, isOutcomeUnknown } = creation
  const { formatMessage } = useIntl()
  const flow = useFlow()
  const navigation = useNavigation()
  const [isVisible, setIsVisible] = useState(false)

  // `leave` hands `flow.close` to the returned function instead of calling it directly, so that
  // the money step takes part in every confirmed exit.
  const leaveStep = useMoneyStep(creation, () => setIsVisible(true))
  const { key } = useRoute()
  const isFirstStep = navigation.getState()?.routes[0]?.key === key
  // With an earlier step below, no handler is passed, and going back loses nothing, as the items
  // stay in the store.
  useBackPress(isFirstStep && !isLocked ? () => setIsVisible(true) : undefined)
  // A lock alone disables the close button, but a lock with an unknown outcome leaves it enabled,
  // or the user could only confirm again.
  const canClose = !isLocked || isOutcomeUnknown
  // A layout effect updates the header in the same commit as the lock, before paint.
  // `setIsVisible` never changes, so it is not a dependency.
  useLayoutEffect(
    () => showCloseIconInHeader(navigation, () => setIsVisible(true), !canClose),
    [navigation, canClose],
  )

  const leave = () => {
    setIsVisible(false)
    leaveStep(flow.close)
  }
  // A submission hides the dialog without clearing `isVisible`, so a dialog left open returns if
  // the submission ends on this screen. After an unknown outcome there may be a real subscription,
  // which closing cannot discard: the action loses its destructive style, and the dismiss text is
  // dropped.
  return (
    <LumoConfirmDialog
      isVisible={isVisible && !isSubmitting}
      message={formatMessage(isOutcomeUnknown ? messages.exitUnknownMessage : messages.exitDialogMessage)}
      confirmText={formatMessage(isOutcomeUnknown ? messages.exitUnknownClose : messages.exitDialogDiscard)}
      confirmActionStyle={isOutcomeUnknown ? 'default' : 'destructive'}
      onConfirm={leave}
      dismissText={isOutcomeUnknown ? undefined : formatMessage(messages.exitDialogContinue)}
      onDismiss={() => setIsVisible(false)}
    />
  )
}

function ItemRow({ item, isLocked }: { item: SubscriptionItem; isLocked: boolean }) {
  const { selectPrice, deselectPrice } = useSubscriptionCreateStore()
  const { stackAccessories } = useRowStacking()
  // Counting down from 1 gives 0 and removes the item. If it was the last one, the store drops the
  // constraints too, and the next pick may have another currency or interval. A positive count
  // saves the whole item again under the same price id.
  const setQuantity = (quantity: number) =>
    quantity > 0 ? selectPrice({ ...item, quantity }) : deselectPrice(item)
  return (
    <>
      <View style={[styles.item, stackAccessories && styles.stacked]}>
        <View style={!stackAccessories && styles.texts}>
          <LumoText typography="body.medium.emphasized" color="color.text">
            {item.productName}
          </LumoText>
          {item.formattedPrice ? (
            <LumoText typography="body.small" color="color.text.subdued">
              {item.formattedPrice}
            </LumoText>
          ) : null}
        </View>
        <Counter size="medium" count={item.quantity} setCount={setQuantity} disabled={isLocked} />
      </View>
      <HorizontalDivider />
    </>
  )
}

type TotalProps = { preview: Preview; payer: Payer; isEmpty: boolean }

function Total({ preview, payer, isEmpty }: TotalProps) {
  const { invoice } = preview
  const error = preview.error ?? payer.error
  // One button serves both requests: the preview is asked again each time, the payer only after an
  // error of its own.
  const retry = () => {
    preview.retry()
    if (payer.error) payer.retry()
  }
  const intl = useIntl()
  const getErrorMessage = useGetErrorMessage()
  // The order of the cases matters. An empty list comes first, as it has no total to wait for.
  // Failure comes before the missing invoice, or a failed preview without an invoice would show
  // the spinner for good.
  const getContent = () => {
    if (isEmpty) {
      return (
        <LumoText typography="body.medium" color="color.text" style={styles.centered}>
          {intl.formatMessage(messages.emptyStateMessage)}
        </LumoText>
      )
    }
    // A payer error replaces even a loaded total, in step with `canCreate`, which refuses it too.
    // Where no error object or no text for it exists, `totalFailed` is shown.
    if (preview.hasFailed || payer.error) {
      return (
        <>
          <LumoText
            accessibilityRole="alert"
            typography="body.medium"
            color="color.text"
            style={styles.centered}
          >
            {(error ? getErrorMessage(error) : undefined) || intl.formatMessage(messages.totalFailed)}
          </LumoText>
          <LumoButton type="secondary" size="medium" label={intl.formatMessage(tryAgain)} onPress={retry} />
        </>
      )
    }
    if (!invoice) return <LumoSpinner />
    return (
      <LumoText
        accessibilityLiveRegion="polite"
        typography="display.medium"
        color="color.text"
        adjustsFontSizeToFit
        numberOfLines={1}
      >
        {intl.formatCurrency(invoice.amountDue, { currency: invoice.currency })}
      </LumoText>
    )
  }
  return (
    <View style={styles.total}>
      <LumoText typography="body.medium" color="color.text.subdued">
        {intl.formatMessage(messages.totalLabel)}
      </LumoText>
      {getContent()}
    </View>
  )
}

type SentenceProps = {
  customer: ReturnType<typeof useSubscribedCustomer>
  payer: Payer
  invoice: Preview['invoice']
}

function PaymentMethodSentence({ customer, payer: { email, paymentMethod }, invoice }: SentenceProps) {
  const intl = useIntl()
  if (!paymentMethod) return null
  // `||` and not `??`, so that an empty email or name is passed over as well. The customer id is
  // the last resort.
  const address = email || customer.customerEmail || customer.customerName || customer.customerId
  // Keeps the digits with the dots that stand for the others.
  const values = { email: address, paymentMethod: paymentMethod.replace('• ', '•\u00A0') }
  // In seconds, while the formatter is given milliseconds: 1700000000 becomes 1700000000000.
  // Without a time, the sentence has no date.
  const time = invoice?.nextPaymentAttempt
  return (
    <LumoText typography="body.small" color="color.text.subdued" style={styles.sentence}>
      {time
        ? intl.formatMessage(messages.paymentMethodLabelWithDate, {
            ...values,
            date: intl.formatDateTime(time * 1000, { style: 'short-year-month-day' }),
          })
        : intl.formatMessage(messages.paymentMethodLabel, values)}
    </LumoText>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: spacing(3) },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
  },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: spacing(1) },
  texts: { flex: 1, gap: spacing(0.25) },
  add: { alignSelf: 'center', marginVertical: spacing(2) },
  total: {
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(1),
    paddingHorizontal: spacing(2),
  },
  centered: { textAlign: 'center' },
  sentence: { paddingHorizontal: spacing(3), textAlign: 'center' },
  notice: { padding: spacing(2) },
  footer: { borderTopWidth: 1 },
})
