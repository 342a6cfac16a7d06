/*
 * Offers the ways to take the entered amount and starts the chosen one. `ChooseMethod` lets
 * `Methods` render only with an amount and a currency; `Methods` joins the hooks for tap to pay,
 * card and invoice behind a single button. What differs between the methods is looked up by type:
 * readiness and action, expanded content, and wording. An invoice whose outcome is unknown takes
 * over the screen: its values replace the entered ones, its method is selected, and the other
 * methods are locked.
 */
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { spacing } from '@/design-system/theme/spacing'
import { hideToast } from '@/design-system/toast/showToast'
import { RedirectTo } from '@/navigation/RedirectTo'
import { router } from '@/navigation/router'
import { FlowPage } from '@/ui/flow/FlowPage'
import LumoButton from '@/ui/kit/LumoButton'
import { EarlierPaymentDialog } from '@/ui/money/EarlierPaymentDialog'
import { LargeAmount } from '@/ui/money/LargeAmount'
import { useBusyMark } from '@/ui/money/useBusyMark'
import { createPaymentStore, type CreatePaymentType } from '@/ui/records/payment/createPaymentStore'
import { LocationAccessDialog } from '@/ui/screen/TapToPay/LocationAccessDialog'
import { useTapToPayReader } from '@/ui/screen/TapToPay/useTapToPayReader'
import { useTapToPayStatus } from '@/ui/screen/TapToPay/useTapToPayStatus'
import { useIntl, useIntlConfig } from '@wisp/intl'
import { CardPaymentAcceptanceError, TapToPayError } from './methods/availabilityMessages'
import { Bubble } from './methods/Bubble'
import { CardDetails } from './methods/CardDetails'
import { InlineMessage } from './methods/InlineMessage'
import { InvoiceDetails, InvoiceEmailRequiredWarning } from './methods/InvoiceDetails'
import { methodMessages as messages } from './methods/methodMessages'
import { getPaymentEventFields, usePaymentOutcome } from './methods/paymentOutcome'
import { TapToPayDetails } from './methods/TapToPayDetails'
import { useAvailability } from './methods/useAvailability'
import { useCardPayment } from './methods/useCardPayment'
import { useInvoicePayment } from './methods/useInvoicePayment'
import { useSelectedMethod } from './methods/useSelectedMethod'
import { useTapToPayPayment } from './methods/useTapToPayPayment'

/**
 * Start of the flow, and the prefix of the route for choosing a customer.
 */
const flow = '/(signedIn)/(merchant_root)/createPayment'

/**
 * Keyed by the values of `tap.chargeError`, so a new error there needs a text here.
 */
const chargeErrors = {
  charge_canceled: messages.chargeCanceled,
  reader_connection_interrupted: messages.readerConnectionInterrupted,
  phone_call_active: messages.phoneCallActive,
}

/** The ways to take the amount. After a reload there is none, and the flow starts again. */
export function ChooseMethod() {
  const amount = createPaymentStore.useAmount()
  const currency = createPaymentStore.useCurrency()
  // An amount of 0 counts as none and leads back to the start too.
  if (!amount || !currency) return <RedirectTo path={flow} />
  return <Methods amount={amount} currency={currency} />
}

/**
 * A component of its own because its hooks could not come after the early return in
 * `ChooseMethod`. It can rely on an amount other than 0 and a currency that is not empty.
 */
function Methods(entered: { amount: number; currency: string }) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const enteredCustomer = createPaymentStore.useCustomer()
  // Which day the due date falls on depends on the configured time zone, so the zone is passed in.
  const enteredDueDate = createPaymentStore.useInvoiceDueDate(useIntlConfig().timeZone)
  const { isBusy, run } = useBusyMark()
  const { settleEarlierCharge, chargeOnce } = usePaymentOutcome()
  const card = useCardPayment(enteredCustomer?.id)
  const invoice = useInvoicePayment()
  // What is sent, whatever was entered since.
  const { amount, currency, customer, dueDate } = invoice.unsettled ?? {
    ...entered,
    customer: enteredCustomer,
    dueDate: enteredDueDate,
  }
  const tapToPayStatus = useTapToPayStatus()
  // Uses the currency that will be sent, so an unsettled invoice in another currency than the one
  // entered also decides which methods are offered.
  const availability = useAvailability(currency, tapToPayStatus)
  const { selected: chosen, select } = useSelectedMethod(availability.offered)
  // Anything else could charge for what this invoice already asks for.
  const selected = invoice.unsettled ? 'invoice_payment' : chosen
  // The reader is enabled only while tap to pay is the effective choice. This has to use
  // `selected` and not `chosen`, or the reader would stay enabled behind an unsettled invoice.
  const { reader, permission } = useTapToPayReader(tapToPayStatus, { enabled: selected === 'tap_to_pay' })
  const tap = useTapToPayPayment(reader, selected === 'tap_to_pay')

  // The message of a refused invoice stays until it is pressed, and must not outlast the attempt.
  useEffect(() => hideToast, [])

  // Ignored during a submission, which belongs to the method that was selected when it began.
  const handleMethodSelect = (method: CreatePaymentType) => {
    if (isBusy) return
    hideToast()
    // Clears the last charge error whichever method is pressed, tap to pay itself included.
    tap.resetCharge()
    // A card that was added is given up when another method is chosen, but pressing the card
    // method again keeps it.
    if (method !== 'card_payment') card.drop()
    select(method)
    // A failed write only costs the preselection next time.
    createPaymentStore.saveLastSelectedPaymentMethod(method).catch(() => undefined)
    createPaymentStore.setSelectedPaymentType(method)
    void track('create_payment.payment_method_selected', getPaymentEventFields(method))
  }
  // Writes the date to the store, from which `enteredDueDate` is read. An unsettled invoice keeps
  // its own date regardless.
  const handleDateSelect = (date: Date) => {
    createPaymentStore.setInvoiceDueDate(date)
    void track('create_payment.date_updated', { ...getPaymentEventFields(), screen: 'payment_select_method' })
  }

  // What the button needs to know for each method. Tap to pay needs a connected reader that is not
  // reconnecting, and a card must have finished loading. An invoice needs a customer with an
  // email, except when it is unsettled: then it can be sent again as it was. The two charges go
  // through `chargeOnce`, while the invoice uses its own `send`.
  const submissions = {
    tap_to_pay: {
      isReady: reader.isConnected && !reader.isReconnecting,
      submit: () => chargeOnce(tap.startTtpPayment),
    },
    card_payment: {
      isReady: card.card !== undefined && !card.isLoading,
      submit: () => chargeOnce(card.confirm),
    },
    invoice_payment: {
      isReady: Boolean(customer?.email) || Boolean(invoice.unsettled),
      submit: invoice.send,
    },
  }
  // Undefined while no method is selected, which leaves the button disabled.
  const submission = selected && submissions[selected]
  const onNextButtonPress = () => {
    if (!submission?.isReady) return
    hideToast()
    // The earlier charge is settled first. If that gives a result, `run` gets it and nothing new
    // is submitted; only null or undefined lets the new payment start. Swapping the two could
    // charge a customer again while the earlier charge is still open.
    void run(async () => (await settleEarlierCharge()) ?? submission.submit())
  }

  // Formats the amount that will be sent, so with an unsettled invoice of 50 and an entered 80,
  // the warning names 50.
  const formattedAmount = intl.formatCurrency(amount, { currency })
  // The elements for all the types are created on each render, but each is only passed to the
  // bubble of its own type. The `Record` type makes the compiler ask for an entry when a type is
  // added.
  const details: Record<CreatePaymentType, ReactNode> = {
    tap_to_pay: (
      <TapToPayDetails
        reader={reader}
        locationPermissionStatus={tapToPayStatus.locationPermissionStatus}
        requestLocationPermission={() => void permission.request()}
        chargeError={tap.chargeError && intl.formatMessage(chargeErrors[tap.chargeError])}
        selectedDebugCard={tap.selectedDebugCard}
        onSelectedDebugCardChange={
          tap.chooseDebugCard && !isBusy ? (type) => void tap.chooseDebugCard?.(type) : undefined
        }
        onAddAddress={() => router.push('/(signedIn)/(merchant_root)/tapToPayAddress')}
      />
    ),
    card_payment: (
      <CardDetails
        card={card.card}
        isLoading={card.isLoading}
        disabled={isBusy}
        onPress={() => void card.addCardWithZorvak()}
      />
    ),
    invoice_payment: (
      <>
        <InvoiceDetails
          customer={customer}
          dueDate={dueDate}
          onCustomerPress={() => router.push(`${flow}/chooseCustomer`)}
          onDateChange={handleDateSelect}
          disabled={isBusy || Boolean(invoice.unsettled)}
        />
        {customer && !customer.email && <InvoiceEmailRequiredWarning />}
        {invoice.unsettled && (
          <InlineMessage
            severity="warning"
            text={intl.formatMessage(messages.invoiceOutcomeUnknown, {
              amount: formattedAmount,
            })}
          />
        )}
      </>
    ),
  }

  // "Next" stands in while nothing is selected. An invoice is sent and not charged, so its label
  // leaves out the amount that the other two show. The dialog about an earlier payment confirms
  // with the same label, so both name the same action.
  const label =
    selected === undefined
      ? intl.formatMessage(messages.next)
      : selected === 'invoice_payment'
        ? intl.formatMessage(messages.sendInvoice)
        : intl.formatMessage(messages.charge, { amount: formattedAmount })
  // A method that is offered but not usable is still listed, with its bubble disabled, and the
  // problems of tap to pay show below it whether or not it is selected. While a submission runs or
  // an invoice is unsettled, the bubbles do not react, so the selection cannot move away from what
  // is being paid.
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
          enabled={submission?.isReady ?? false}
          isLoading={isBusy}
          onPress={onNextButtonPress}
        />
      }
    >
      <LargeAmount figure={intl.formatCurrencyToParts(amount, { currency })} />
      <View style={styles.methods}>
        {availability.offered.map(({ type, isUsable }) => (
          <View key={type} style={styles.method}>
            <Bubble
              title={intl.formatMessage(methodTexts[type].title)}
              description={intl.formatMessage(methodTexts[type].description)}
              enabled={isUsable}
              selected={selected === type}
              interactionDisabled={isBusy || Boolean(invoice.unsettled)}
              onPress={() => handleMethodSelect(type)}
              selectedComponent={details[type]}
            />
            {type === 'tap_to_pay' && <TapToPayError {...availability.tapToPayProblems} />}
            {type === 'card_payment' && <CardPaymentAcceptanceError />}
          </View>
        ))}
      </View>
      <LocationAccessDialog {...permission.dialog} />
      <EarlierPaymentDialog confirmText={label} />
    </FlowPage>
  )
}

/**
 * Keyed like `details`; a type that can be offered needs its title and description here. It may
 * stand below the component because it is read only when that renders.
 */
const methodTexts = {
  tap_to_pay: { title: messages.tapToPay, description: messages.tapToPayDescription },
  card_payment: { title: messages.card, description: messages.cardDescription },
  invoice_payment: { title: messages.invoice, description: messages.invoiceDescription },
}

const styles = StyleSheet.create({
  content: { padding: spacing(2), gap: spacing(3) },
  methods: { gap: spacing(1.5) },
  method: { gap: spacing(1) },
})
