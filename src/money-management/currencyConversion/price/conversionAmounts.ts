import { getCurrencyDigits } from '@wisp/intl'
import type { FxQuote } from './FxQuote'
import type { ProductFeatureFee } from './useCurrencyConversionFeeEstimate'

// All amounts are in minor units. `Math.round` rounds halves up, as the server does.

type Unknown = null | undefined

export const calculateConversionFee = (amount: number, quote: Pick<FxQuote, 'fxFeeBps'> | Unknown): number =>
  quote ? Math.round(amount * (quote.fxFeeBps / 10_000)) : 0

/** `rate` is in major units. For the opposite direction pass `1 / rate`. */
export const convertToCurrencyWithExchangeRate = (
  amount: number,
  fromCurrency: string,
  toCurrency: string,
  rate: number,
): number =>
  Math.round((amount * rate) / 10 ** (getCurrencyDigits(fromCurrency) - getCurrencyDigits(toCurrency)))

type Taxes = readonly { tax_amount: string; tax_currency: string }[]

export function sumTaxAmount(taxes: Taxes | Unknown): { value: number; currency: string } | undefined {
  const [first] = taxes ?? []
  if (!taxes || !first) return undefined
  // Not `toMinorUnits`: like every product in this file, this one is a double, rounded once at the end.
  const sum = taxes.reduce(
    (total, tax) => total + Number(tax.tax_amount) * 10 ** getCurrencyDigits(tax.tax_currency),
    0,
  )
  return { value: Math.round(sum), currency: first.tax_currency }
}

type Costs = { feeAmount?: number; taxAmount?: number; totalFee?: number }

/** The estimated fee, or the quote's basis points where there is no estimate. Empty without a quote or an amount. */
export function resolveConversionFeeAndTax({
  currencyConversionFee,
  targetAmount,
  fxQuote,
}: {
  currencyConversionFee: Pick<ProductFeatureFee, 'fee' | 'taxes'> | Unknown
  targetAmount: number | Unknown
  fxQuote: Pick<FxQuote, 'fxFeeBps'> | Unknown
}): Costs {
  if (!fxQuote || !targetAmount || !(targetAmount > 0)) return {}
  const feeAmount = currencyConversionFee?.fee.value ?? calculateConversionFee(targetAmount, fxQuote)
  const taxAmount = sumTaxAmount(currencyConversionFee?.taxes)?.value
  return { feeAmount, taxAmount, totalFee: feeAmount + (taxAmount ?? 0) }
}

/** What arrives once fee and tax are taken out; undefined when nothing is left. */
export function calculateEstimatedDestinationAmount({
  targetAmount,
  feeAmount = 0,
  taxAmount = 0,
  sourceCurrency,
  destinationCurrency,
  fxQuote,
}: {
  targetAmount: number
  feeAmount?: number
  taxAmount?: number
  sourceCurrency: string
  destinationCurrency: string
  fxQuote: Pick<FxQuote, 'baseRate'> | Unknown
}): number | undefined {
  const net = targetAmount - feeAmount - taxAmount
  if (!fxQuote || !(net > 0)) return undefined
  return convertToCurrencyWithExchangeRate(net, sourceCurrency, destinationCurrency, fxQuote.baseRate)
}

/** What leaves the source; if the fee is included in `sourceAmount`, the part that is converted. */
export function calculateTotalAmount({
  sourceAmount = 0,
  fee = 0,
  taxAmount = 0,
  isFeeInclusive = false,
}: {
  sourceAmount?: number
  fee?: number
  taxAmount?: number
  isFeeInclusive?: boolean
}): number {
  const fees = fee + taxAmount
  return isFeeInclusive ? sourceAmount - fees : sourceAmount + fees
}

/** Some of these stablecoins cannot be held here, only converted. */
const STABLECOIN_TO_FIAT_MAP = new Map([
  ['usdc', 'usd'],
  ['eurc', 'eur'],
  ['usdt', 'usd'],
  ['open_usd', 'usd'],
  ['ousd', 'usd'],
])

/** Whether one of the currencies is a stablecoin that follows the other. Case-insensitive. */
export function isStablecoinFiatPair(one: string, other: string): boolean {
  const [first, second] = [one.toLowerCase(), other.toLowerCase()]
  return STABLECOIN_TO_FIAT_MAP.get(first) === second || STABLECOIN_TO_FIAT_MAP.get(second) === first
}
