/*
 * Turns the price of a conversion into labelled, formatted rows for a detail card. The caller
 * brings the messages, so the input and the review share the arithmetic and the order of rows
 * while each keeps its own texts.
 */
import { calculateTotalAmount, taxMessages } from '@/money-management'
import type { FxQuote } from '@/money-management/currencyConversion/price/FxQuote'
import type { DetailCardRow } from '@/ui/money/DetailCard'
import { formatExchangeRate } from '@/ui/money/formatExchangeRate'
import type { IntlObject } from '@wisp/intl'
import type { conversionInputMessages, conversionReviewMessages } from './conversionMessages'

type Price = {
  fxQuote: Pick<FxQuote, 'fromCurrency' | 'toCurrency' | 'baseRate'>
  /** In minor units of the source currency, as the fee. */
  sourceAmount: number
  feeWithoutTax: number
  /**
   * Carries its own currency and is formatted in that, not in the source currency. Leaving it out
   * drops the tax row, whereas a value of 0 still gets one.
   */
  taxAmount?: { value: number; currency: string } | undefined
  /**
   * Goes into the total and also picks its label: "We'll convert" when true, "Total amount" when
   * false.
   */
  isFeeInclusive: boolean
}

/** What a conversion costs: the same rows while it is entered and when it is reviewed. */
export function getPriceRows(
  intl: IntlObject,
  messages: typeof conversionInputMessages | typeof conversionReviewMessages,
  { fxQuote, sourceAmount, feeWithoutTax, taxAmount, isFeeInclusive }: Price,
): DetailCardRow[] {
  const { fromCurrency, toCurrency, baseRate } = fxQuote
  const format = (value: number, currency: string) => intl.formatCurrency(value, { currency })
  const total = calculateTotalAmount({
    sourceAmount,
    fee: feeWithoutTax,
    taxAmount: taxAmount?.value,
    isFeeInclusive,
  })
  // Three rows without tax, four with it: fee, tax, total, rate. The fee and the total are both in
  // the currency that is converted from.
  return [
    { label: intl.formatMessage(messages.conversionFee), value: format(feeWithoutTax, fromCurrency) },
    ...(taxAmount
      ? [
          {
            label: intl.formatMessage(taxMessages.taxOnFee),
            value: format(taxAmount.value, taxAmount.currency),
          },
        ]
      : []),
    {
      label: intl.formatMessage(isFeeInclusive ? messages.wellConvert : messages.totalAmount),
      value: format(total, fromCurrency),
    },
    {
      label: intl.formatMessage(messages.exchangeRate),
      value: formatExchangeRate(intl, fromCurrency, toCurrency, baseRate),
    },
  ]
}
