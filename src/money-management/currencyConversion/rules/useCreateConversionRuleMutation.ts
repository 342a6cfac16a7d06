import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import { conversionRuleFragment } from './conversionRuleFragment'
import type {
  CreateConversionRuleMutation,
  CreateConversionRuleMutationVariables,
} from './useCreateConversionRuleMutation.generated'

export const createConversionRuleMutation = gql<
  CreateConversionRuleMutation,
  CreateConversionRuleMutationVariables
>`
  mutation CreateConversionRuleMutation(
    $input: OpenapiPostV1CurrencyConversionsRulesInput!
    $v1Context: V1ContextInput!
  ) {
    v1CurrencyConversionsRules(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/currency_conversions/rules") {
      ...ConversionRuleFragment
    }
  }
  ${conversionRuleFragment}
`

/** Replaces the rule of the same pair of currencies, if there is one. */
export default function useCreateConversionRuleMutation(
  options?: V1MutationOptions<typeof createConversionRuleMutation>,
) {
  return useV1Mutation(createConversionRuleMutation, options)
}
