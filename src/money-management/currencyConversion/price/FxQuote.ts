import type { CreateFxQuoteForCurrencyConversionV1Mutation } from './useCreateFxQuoteForCurrencyConversionV1Mutation.generated'

/**
 * An exchange rate, locked for a limited time. `baseRate` is the major units received for one major unit, before the
 * fee of `fxFeeBps` basis points. A conversion refers to the quote by its id.
 */
export type FxQuote = NonNullable<
  CreateFxQuoteForCurrencyConversionV1Mutation['v1TillbookCurrencyConversionFxQuotes']
>

export const isFxQuoteForPair = (
  quote: Pick<FxQuote, 'fromCurrency' | 'toCurrency'> | null | undefined,
  fromCurrency: string | undefined,
  toCurrency: string | undefined,
): boolean => Boolean(quote && quote.fromCurrency === fromCurrency && quote.toCurrency === toCurrency)
