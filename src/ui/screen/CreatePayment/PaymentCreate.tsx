/*
 * Renders the form where a payment starts, keeping what is entered in a shared store and not in
 * component state. The fields write to the store, its hooks bring the new values back into the
 * page, and the currency screen writes its choice to the same place. Continue is available once
 * the amount is above zero; it settles the currency and moves on to the choice of method.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { router } from '@/navigation/router'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import { FlowPage } from '@/ui/flow/FlowPage'
import LumoBadge from '@/ui/kit/LumoBadge'
import LumoButton from '@/ui/kit/LumoButton'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import { CustomerField } from '@/ui/money/CustomerField'
import { FormField } from '@/ui/money/FormField'
import { useFocusOnTransitionEnd } from '@/ui/money/useFocusOnTransitionEnd'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { useIntl } from '@wisp/intl'
import { createPaymentMessages as messages } from './createPaymentMessages'

const flow = '/(signedIn)/(merchant_root)/createPayment'

type PaymentCreateProps = { source?: string; sourceId?: string }

/** The amount, and for whom and what it is. */
export function PaymentCreate({ source, sourceId }: PaymentCreateProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { track } = useAnalytics()
  const isTransitionComplete = useFocusOnTransitionEnd()
  const defaultCurrency = useDefaultCurrency()
  // The default is only shown here, not stored. The store may hold no currency until the user
  // picks one or `next` writes it.
  const currency = createPaymentStore.useCurrency() ?? defaultCurrency
  const amount = createPaymentStore.useAmount()
  const description = createPaymentStore.useDescription()
  const customer = createPaymentStore.useCustomer()

  // Runs again only when the source or its id changes, so an ordinary render doesn't wipe an
  // amount being typed. A `create_another` source skips the reset, because the success screen has
  // already done it and has put the origin route back.
  useEffect(() => {
    // Only a link and the phone's shortcut open the flow without preparing its store.
    if (source === 'deep_link' || source === 'shortcut') createPaymentStore.reset()
    // Must follow the reset, so that the source is written into the emptied store.
    createPaymentStore.setSource(source, sourceId)
  }, [source, sourceId])

  // Gives the steps' events the same set of fields. `void` leaves the promise unawaited, so
  // navigation doesn't wait for analytics. The amount goes out as undefined until something is
  // entered, unlike the input, which shows 0.
  const trackStep = (event: string, more?: { screen: string }) =>
    void track(event, {
      flow_id: createPaymentStore.getFlowId(),
      currency_code: currency.toUpperCase(),
      amount,
      has_description: Boolean(description),
      customer_id: customer?.id,
      ...more,
    })
  const chooseCurrency = () => {
    trackStep('create_payment.select_currency.opened')
    router.push(`${flow}/chooseCurrency`)
  }
  const chooseCustomer = () => {
    trackStep('create_payment.select_customer.opened', { screen: 'payment_amount_input' })
    router.push(`${flow}/chooseCustomer`)
  }
  // The currency is stored before the push, so the next screen finds one even if the user never
  // opened the currency list. With nothing stored and a default of `usd`, the event carries `USD`
  // and the store gets `usd`.
  const next = () => {
    trackStep('create_payment.amount_next_clicked')
    createPaymentStore.setCurrency(currency)
    router.push(`${flow}/chooseMethod`)
  }

  const iconColor = wispColor('color.icon.subdued', isDark)
  // An undefined amount and an amount of 0 look the same in the input, and both keep Continue
  // disabled; 1 is the smallest whole amount that enables it. Removing the customer is a call to
  // `setCustomer` with no argument, and the arrow around it keeps out whatever `onRemove` passes.
  return (
    <FlowPage
      keyboardStickyFooter
      contentContainerStyle={styles.content}
      footer={
        <LumoButton
          type="primary"
          size="large"
          label={intl.formatMessage(messages.continue)}
          enabled={amount !== undefined && amount > 0}
          onPress={next}
        />
      }
    >
      <View style={styles.amount}>
        <AmountInputPOS
          amount={amount ?? 0}
          currency={currency}
          onAmountChange={createPaymentStore.setAmount}
          size="large"
          autoFocus={isTransitionComplete}
        />
      </View>
      <FormField
        label={intl.formatMessage(messages.currency)}
        onPress={chooseCurrency}
        trailing={<ChevronRightIcon width={20} height={20} fill={iconColor} />}
      >
        <LumoText typography="body.medium.emphasized" color="color.text">
          {currency.toUpperCase()}
        </LumoText>
      </FormField>
      <CustomerField
        label={intl.formatMessage(messages.customer)}
        addText={intl.formatMessage(messages.addCustomer)}
        customer={customer}
        onChoose={chooseCustomer}
        onRemove={() => createPaymentStore.setCustomer()}
      />
      <View style={styles.description}>
        <View style={styles.label}>
          <LumoText typography="heading.small" color="color.text">
            {intl.formatMessage(messages.description)}
          </LumoText>
          <LumoBadge type="neutral" label={intl.formatMessage(messages.optional)} />
        </View>
        <LumoTextInput
          color="color.text"
          accessibilityLabel={intl.formatMessage(messages.description)}
          placeholder={intl.formatMessage(messages.descriptionPlaceholder)}
          value={description ?? ''}
          onChangeText={createPaymentStore.setDescription}
        />
      </View>
    </FlowPage>
  )
}

/**
 * `flexWrap` lets the badge drop below the label when a long translation or large text leaves no
 * room beside it.
 */
const styles = StyleSheet.create({
  content: { padding: spacing(2), gap: spacing(3) },
  amount: { paddingVertical: spacing(2) },
  description: { gap: spacing(2) },
  label: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing(1) },
})
