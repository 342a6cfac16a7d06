import { convertToCurrencyWithExchangeRate } from '../../currencyConversion/price/conversionAmounts'
import type { FxQuote } from '../../currencyConversion/price/FxQuote'
import type { EnteredAmount } from '../state/TransferFlowContext'

export type ConversionValues = {
  /** The side that the user typed. The other one follows the exchange rate. */
  lastEditedField: 'source' | 'destination'
  amount: EnteredAmount
  destinationAmount: EnteredAmount
}

/** Recomputes the side that was not typed. Without a quote both stay as they are. */
export function applyQuote(
  values: ConversionValues,
  quote: Pick<FxQuote, 'baseRate'> | null | undefined,
): ConversionValues {
  const { lastEditedField, amount, destinationAmount } = values
  if (!quote || !amount.currency || !destinationAmount.currency) return values
  const convert = (from: EnteredAmount, to: EnteredAmount, rate: number): EnteredAmount => ({
    ...to,
    value:
      typeof from.value === 'number'
        ? convertToCurrencyWithExchangeRate(from.value, from.currency, to.currency, rate)
        : null,
  })
  return lastEditedField === 'source'
    ? { ...values, destinationAmount: convert(amount, destinationAmount, quote.baseRate) }
    : { ...values, amount: convert(destinationAmount, amount, 1 / quote.baseRate) }
}
