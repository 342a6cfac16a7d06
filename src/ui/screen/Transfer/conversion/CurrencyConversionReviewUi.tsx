/*
 * Shows a conversion for confirmation: the amount, both accounts, the price and what will arrive.
 * When the props carry an error, an error view takes the place of the whole step.
 */
import type { CurrencyConversionReviewResult } from '@/money-management/currencyConversion/flow/CurrencyConversionReviewHeadless'
import { router } from '@/navigation/router'
import { DetailCard } from '@/ui/money/DetailCard'
import { MoneyStep } from '@/ui/money/MoneyStep'
import { useIntl } from '@wisp/intl'
import { FromToCard } from '../review/FromToCard'
import { AmountCard } from '../review/ReviewCard'
import { ConversionErrorView } from './ConversionErrorView'
import { conversionReviewMessages as messages } from './conversionMessages'
import { getPriceRows } from './getPriceRows'

type Props = CurrencyConversionReviewResult & { onClose: () => void }

/**
 * `price` collects every prop that isn't named here, and `getPriceRows` takes the quote, fee, tax
 * and fee mode from it. Naming one of those in the list would take it out of `price`, and it would
 * have to be passed on by hand.
 */
export function CurrencyConversionReviewUi({
  source,
  destination,
  amount,
  destinationAmount,
  isSubmitting,
  isOutcomeUnknown,
  onSubmit,
  errorInfo,
  onClose,
  ...price
}: Props) {
  const intl = useIntl()
  if (errorInfo) {
    // The input fetches a new exchange rate when it is shown again.
    return <ConversionErrorView errorInfo={errorInfo} onRetry={() => router.back()} onClose={onClose} />
  }
  // Reached only without an error, so the confirm button is never on screen together with one. The
  // price card repeats the rows of the input step, now with the review's messages.
  return (
    <MoneyStep
      isSubmitting={isSubmitting}
      isOutcomeUnknown={isOutcomeUnknown}
      button={{ label: intl.formatMessage(messages.confirm), onPress: onSubmit }}
    >
      <AmountCard label={intl.formatMessage(messages.transferLabel)} amount={amount} />
      <FromToCard source={source} destination={destination} />
      <DetailCard rows={getPriceRows(intl, messages, { ...price, sourceAmount: amount.value })} />
      <DetailCard
        rows={[
          {
            label: intl.formatMessage(messages.youWillReceive),
            value: intl.formatCurrency(destinationAmount.value, { currency: destinationAmount.currency }),
          },
        ]}
      />
    </MoneyStep>
  )
}
