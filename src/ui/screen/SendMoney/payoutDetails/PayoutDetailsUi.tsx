/*
 * Shows the payout details screen for whichever state it is given: a spinner, an error with a
 * retry button, or the form with amounts above and a confirm button below. The loaded state is
 * spread into header, form and footer, which share one form object and watch its fields on their
 * own. What is typed goes into the form or through payoutFx, and the footer enables its button
 * from the resulting values and errors.
 */
import { type FieldErrors, useFormState, useWatch } from 'react-hook-form'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import {
  isNoPayoutMethodsError,
  type PayoutDetailsState,
  type InternationalSendConfig,
} from '@/money-management'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { tryAgain } from '@/ui/kit/MessageScreen'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { useFocusOnTransitionEnd } from '@/ui/money/useFocusOnTransitionEnd'
import { type IntlObject, useIntl } from '@wisp/intl'
import { BidirectionalAmountInput } from './BidirectionalAmountInput'
import { PayoutDetailsForm } from './PayoutDetailsForm'
import { payoutDetailsMessages as messages } from './payoutDetailsMessages'
import { isCurrencyReceivable, type LoadedPayoutDetails } from './payoutReadiness'

type Props = PayoutDetailsState & {
  features: { internationalSend: InternationalSendConfig }
  onClose: () => void
}

/** Beside the keyboard, a lower screen has no room for amounts that stay in place. */
const minHeightForFixedHeader = 740

export function PayoutDetailsUi({ features, onClose, ...result }: Props) {
  const intl = useIntl()
  // The amount field takes the focus only once this turns true.
  const isTransitionComplete = useFocusOnTransitionEnd()
  const hasLargeText = useRowStacking().stackAccessories
  // A window 740 high keeps the header in place, one of 739 lets it scroll with the content. Large
  // text makes it scroll at any height.
  const isHeaderFixed = useWindowDimensions().height >= minHeightForFixedHeader && !hasLargeText
  const navigationOptions = { title: intl.formatMessage(messages.title), onClose }

  // Past this block the type of result is narrowed to the success state, so it can be spread into
  // the parts of the form.
  if (result.status !== 'success') {
    return (
      <ContentScrollView navigationOptions={navigationOptions} contentContainerStyle={styles.centred}>
        {result.status === 'loading' ? <LumoSpinner /> : <Failure {...result} />}
      </ContentScrollView>
    )
  }
  // One element for two places: the fixed header or the top of the content. If the place changes,
  // for example on rotation, React mounts it anew, but the amounts survive because they live in
  // the form.
  const header = <FormHeader {...result} isTransitionComplete={isTransitionComplete} />
  const { internationalSend } = features
  return (
    <ContentScrollView
      keyboardStickyFooter
      navigationOptions={navigationOptions}
      header={isHeaderFixed && <View style={styles.fixedHeader}>{header}</View>}
      footer={<Footer {...result} />}
      contentContainerStyle={styles.content}
    >
      {!isHeaderFixed && header}
      <PayoutDetailsForm
        {...result}
        merchantCountry={internationalSend.enabled ? internationalSend.merchantCountry : undefined}
      />
    </ContentScrollView>
  )
}

/**
 * Both kinds of error offer the same retry; only the text differs.
 */
function Failure({ error, onRetry }: Extract<PayoutDetailsState, { status: 'error' }>) {
  const { formatMessage } = useIntl()
  const text = isNoPayoutMethodsError(error) ? messages.noEligibleRails : messages.error
  return (
    <>
      <LumoText
        testID="error-view"
        typography="body.medium"
        color="color.text.subdued"
        style={styles.centredText}
      >
        {formatMessage(text)}
      </LumoText>
      <LumoButton type="secondary" size="medium" label={formatMessage(tryAgain)} onPress={onRetry} />
    </>
  )
}

/**
 * With a currency conversion the payoutFx handlers take what is typed, as there are two amounts to
 * keep in step. Without one the single field writes the amount itself and asks for validation,
 * because setValue doesn't validate by default and a wrong amount would show no error while
 * typing.
 */
function FormHeader({
  form,
  payoutFx,
  isTransitionComplete,
}: LoadedPayoutDetails & { isTransitionComplete: boolean }) {
  const intl = useIntl()
  const { control } = form
  const [amount, currency, destinationAmount] = useWatch({
    control,
    name: ['amount', 'currency', 'destinationAmount'],
  })
  const { errors } = useFormState({ control, name: 'amount' })
  const isRateUnavailable = payoutFx?.isRateUnavailable ?? false
  const problem = describeProblem(intl, errors.amount, isRateUnavailable)
  // At most one problem is shown. The retry button for the rate waits until the amount has no
  // error, since until then the banner speaks of the amount and not of the rate.
  return (
    <View style={styles.header}>
      {payoutFx?.isFxNeeded ? (
        <BidirectionalAmountInput
          sourceAmount={amount}
          destinationAmount={destinationAmount}
          sourceCurrency={currency}
          destinationCurrency={payoutFx.destinationCurrency}
          estimatedRate={payoutFx.estimatedRate}
          loading={payoutFx.isFxRateLoading}
          autoFocus={isTransitionComplete}
          onSourceAmountChange={payoutFx.handleSourceAmountChange}
          onDestinationAmountChange={payoutFx.handleDestinationAmountChange}
        />
      ) : (
        <AmountInputPOS
          size="large"
          amount={amount}
          currency={currency}
          autoFocus={isTransitionComplete}
          onAmountChange={(typed) =>
            form.setValue('amount', typed, { shouldValidate: true, shouldTouch: true })
          }
        />
      )}
      {problem && <ErrorBanner type="critical" textAlign="center" message={problem} />}
      {isRateUnavailable && !errors.amount && (
        <LumoButton
          type="secondary"
          size="medium"
          label={intl.formatMessage(tryAgain)}
          onPress={payoutFx?.retryRate}
        />
      )}
    </View>
  )
}

type AmountError = FieldErrors<{ amount: number }>['amount']

/**
 * An amount error goes before a missing rate. With $2,000.00 typed, $1,000.00 available and no
 * rate, the banner names the balance, and the rate comes up again once the amount is fine.
 */
function describeProblem(intl: IntlObject, error: AmountError | undefined, isRateUnavailable: boolean) {
  const { formatMessage } = intl
  switch (error?.type) {
    case undefined:
      return isRateUnavailable ? formatMessage(messages.exchangeRateUnavailable) : undefined
    case 'amount_required':
      return formatMessage(messages.amountRequired)
    case 'below_minimum':
      // The error's own message is preferred, as it can name the limit, such as "$0.50". An empty
      // one falls back to the general text.
      return error?.message || formatMessage(messages.amountBelowMinimum)
    case 'above_maximum':
      return error?.message || formatMessage(messages.amountAboveMaximum)
    case 'exceeds_balance':
      return formatMessage(messages.amountExceedsBalance)
    // An error type not listed above still gets a text.
    default:
      return formatMessage(messages.amountInvalid)
  }
}

function Footer({
  form,
  payoutFx,
  payoutMethods,
  isSourceCurrencyEnabled,
  onSubmitForm,
}: LoadedPayoutDetails) {
  const { formatMessage } = useIntl()
  const { control } = form
  // Watched and not read once, so the button follows each change of the form.
  const [amount, currency, financialAccountId, payoutMethodId, network] = useWatch({
    control,
    name: ['amount', 'currency', 'financialAccountId', 'payoutMethodId', 'network'],
  })
  const { errors } = useFormState({ control, name: 'amount' })
  const method = payoutMethods.find(({ id }) => id === payoutMethodId)
  // The form validates an amount only once it was changed.
  const isAmountValid = amount > 0 && !errors.amount
  // All conditions must hold. The rate counts only if a conversion is needed: dollars to a dollar
  // account pass without one, dollars to a euro account wait for it. An empty financialAccountId
  // or a null network means that nothing is chosen there yet.
  const canContinue =
    isAmountValid &&
    financialAccountId !== '' &&
    isSourceCurrencyEnabled(currency) &&
    isCurrencyReceivable({ payoutFx, method, currency }) &&
    !(payoutFx?.isFxNeeded && !payoutFx.estimatedRate) &&
    network !== null
  return (
    <LumoButton
      testID="payout-details-confirm-button"
      type="primary"
      size="large"
      label={formatMessage(messages.confirm)}
      enabled={canContinue}
      onPress={onSubmitForm}
    />
  )
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', gap: spacing(2), padding: spacing(2) },
  centredText: { textAlign: 'center' },
  content: { padding: spacing(2), gap: spacing(3) },
  fixedHeader: { paddingHorizontal: spacing(2), paddingTop: spacing(2) },
  header: { alignItems: 'center', gap: spacing(2) },
})
