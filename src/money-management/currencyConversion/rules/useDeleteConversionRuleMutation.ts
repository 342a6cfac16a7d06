import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import { conversionRuleFragment } from './conversionRuleFragment'
import type {
  DeleteConversionRuleMutation,
  DeleteConversionRuleMutationVariables,
} from './useDeleteConversionRuleMutation.generated'

export const deleteConversionRuleMutation = gql<
  DeleteConversionRuleMutation,
  DeleteConversionRuleMutationVariables
>`
  mutation DeleteConversionRuleMutation(
    $input: OpenapiDeleteV1CurrencyConversionsRulesIdInput!
    $v1Context: V1ContextInput!
  ) {
    deleteV1CurrencyConversionsRulesId(input: $input, v1Context: $v1Context)
      @rest(method: "DELETE", runtimePath: "/v1/currency_conversions/rules/:id") {
      ...ConversionRuleFragment
    }
  }
  ${conversionRuleFragment}
`

export default function useDeleteConversionRuleMutation(
  options?: V1MutationOptions<typeof deleteConversionRuleMutation>,
) {
  return useV1Mutation(deleteConversionRuleMutation, options)
}
