import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import { conversionRuleFragment } from './conversionRuleFragment'
import type {
  PauseConversionRuleMutation,
  PauseConversionRuleMutationVariables,
} from './usePauseConversionRuleMutation.generated'

export const pauseConversionRuleMutation = gql<
  PauseConversionRuleMutation,
  PauseConversionRuleMutationVariables
>`
  mutation PauseConversionRuleMutation(
    $input: OpenapiPostV1CurrencyConversionsRulesIdPauseInput!
    $v1Context: V1ContextInput!
  ) {
    v1CurrencyConversionsRulesIdPause(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/currency_conversions/rules/:id/pause") {
      ...ConversionRuleFragment
    }
  }
  ${conversionRuleFragment}
`

export default function usePauseConversionRuleMutation(
  options?: V1MutationOptions<typeof pauseConversionRuleMutation>,
) {
  return useV1Mutation(pauseConversionRuleMutation, options)
}
