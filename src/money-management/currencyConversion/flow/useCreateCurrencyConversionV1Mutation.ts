import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  CreateCurrencyConversionV1Mutation,
  CreateCurrencyConversionV1MutationVariables,
} from './useCreateCurrencyConversionV1Mutation.generated'

export const createCurrencyConversionV1Mutation = gql<
  CreateCurrencyConversionV1Mutation,
  CreateCurrencyConversionV1MutationVariables
>`
  mutation CreateCurrencyConversionV1Mutation(
    $input: OpenapiPostV1TillbookCurrencyConversionsInput!
    $v1Context: V1ContextInput!
  ) {
    v1TillbookCurrencyConversions(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/tillbook_currency_conversions") {
      id
      destinationAmount: destination_amount
      destinationCurrency: destination_currency
      sourceAmount: source_amount
      sourceCurrency: source_currency
      destinationAvailableOn: destination_available_on
      state
    }
  }
`

/** Converts money at a quoted rate. Send it through `useSubmission`. */
export default function useCreateCurrencyConversionV1Mutation(
  options?: V1MutationOptions<typeof createCurrencyConversionV1Mutation>,
) {
  return useV1Mutation(createCurrencyConversionV1Mutation, {
    expectedErrors: [
      'currency_conversion_insufficient_balance',
      'currency_conversion_invalid_fx_quote_expired',
    ],
    ...options,
  })
}
