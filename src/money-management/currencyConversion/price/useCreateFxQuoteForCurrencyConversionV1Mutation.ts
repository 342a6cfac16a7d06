import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateFxQuoteForCurrencyConversionV1Mutation,
  CreateFxQuoteForCurrencyConversionV1MutationVariables,
} from './useCreateFxQuoteForCurrencyConversionV1Mutation.generated'

export const createFxQuoteForCurrencyConversionV1Mutation = gql<
  CreateFxQuoteForCurrencyConversionV1Mutation,
  CreateFxQuoteForCurrencyConversionV1MutationVariables
>`
  mutation CreateFxQuoteForCurrencyConversionV1Mutation(
    $input: OpenapiPostV1TillbookCurrencyConversionFxQuotesInput!
    $v1Context: V1ContextInput!
  ) {
    v1TillbookCurrencyConversionFxQuotes(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/tillbook_currency_conversion_fx_quotes") {
      id
      baseRate: base_rate
      exchangeRate: exchange_rate
      fxFeeBps: fx_fee_bps
      fromCurrency: from_currency
      toCurrency: to_currency
      lockExpiresAt: lock_expires_at
      pricingCurrency: pricing_currency
    }
  }
`

/** Locks an exchange rate for a limited time. */
export default function useCreateFxQuoteForCurrencyConversionV1Mutation(
  options?: V1MutationOptions<typeof createFxQuoteForCurrencyConversionV1Mutation>,
) {
  return useV1Mutation(createFxQuoteForCurrencyConversionV1Mutation, options)
}
