/*
 * Draws the first step of a currency conversion: a source amount, the exchange rate and a
 * destination amount, with the account selectors and the price rows below. It holds no amounts
 * itself. Typing in either field calls a handler from the props, and the new values come back as
 * props, so the two fields stay in step through the state above.
 */
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import type { CurrencyConversionInputResult } from '@/money-management/transfer/input/CurrencyConversionInputHeadless'
import LumoButton from '@/ui/kit/LumoButton'
import { tryAgain } from '@/ui/kit/MessageScreen'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import { DetailCard } from '@/ui/money/DetailCard'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { useFocusOnTransitionEnd } from '@/ui/money/useFocusOnTransitionEnd'
import { useIntl } from '@wisp/intl'
import { SelectorCards } from '../input/TransferInputSelectorsUi'
import { TransferStepLayout } from '../input/TransferStepLayout'
import { conversionInputMessages as messages } from './conversionMessages'
import { ExchangeRatePill } from './ExchangeRatePill'
import { getPriceRows } from './getPriceRows'

/** What leaves the source and what arrives. The user types either, and the exchange rate gives the other. */
export function CurrencyConversionInputStepUi({
  source,
  values: { amount, destinationAmount },
  fxQuote,
  fxLoading,
  validationErrorMessage,
  retry,
  isFormInvalid,
  feeWithoutTax,
  taxAmount,
  isFeeInclusive,
  isFeeEstimatePending,
  onSourceAmountChange,
  onDestinationAmountChange,
  onNext,
}: CurrencyConversionInputResult) {
  const intl = useIntl()
  // Only the source field gets this as its autoFocus. The destination field never asks for focus,
  // so the two don't compete for the keyboard.
  const hasArrived = useFocusOnTransitionEnd()
  // Continue needs a valid form, a quote and a fee estimate that is no longer pending, so nobody
  // moves on with a price still open. An amount of null is shown as 0. In the other direction, a 0
  // typed in the destination field is reported as null, while the source handler gets the number
  // as it is. The currencies fall back with `||`, so an empty string is skipped like a missing one
  // and 'usd' comes last.
  return (
    <TransferStepLayout
      title={intl.formatMessage(messages.title)}
      nextLabel={intl.formatMessage(messages.continue)}
      nextEnabled={!isFormInvalid && fxQuote !== undefined && !isFeeEstimatePending}
      onNext={onNext}
    >
      <View style={styles.amounts}>
        <AmountInputPOS
          size="large"
          amount={amount.value ?? 0}
          currency={amount.currency || source?.currency || 'usd'}
          autoFocus={hasArrived}
          onAmountChange={onSourceAmountChange}
        />
        <ExchangeRatePill fxQuote={fxQuote} loading={fxLoading} />
        <AmountInputPOS
          size="large"
          amount={destinationAmount.value ?? 0}
          currency={destinationAmount.currency || fxQuote?.toCurrency || 'usd'}
          onAmountChange={(value) => onDestinationAmountChange(value > 0 ? value : null)}
        />
        {validationErrorMessage && (
          <ErrorBanner type="critical" textAlign="center" message={validationErrorMessage} />
        )}
        {retry && (
          <LumoButton type="secondary" size="medium" label={intl.formatMessage(tryAgain)} onPress={retry} />
        )}
      </View>
      <SelectorCards />
      {fxQuote && (
        <DetailCard
          label={intl.formatMessage(messages.feesAndFx)}
          rows={getPriceRows(intl, messages, {
            fxQuote,
            sourceAmount: amount.value ?? 0,
            // Without an amount there is no fee yet.
            feeWithoutTax: feeWithoutTax ?? 0,
            taxAmount,
            isFeeInclusive,
          })}
        />
      )}
    </TransferStepLayout>
  )
}

/**
 * The vertical gap also separates the error banner and the retry button from the fields, so
 * neither needs a margin of its own when it appears.
 */
const styles = StyleSheet.create({
  amounts: { alignItems: 'center', gap: spacing(1), paddingVertical: spacing(2) },
})
