import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import { conversionRuleFragment } from './conversionRuleFragment'
import type {
  ResumeConversionRuleMutation,
  ResumeConversionRuleMutationVariables,
} from './useResumeConversionRuleMutation.generated'

export const resumeConversionRuleMutation = gql<
  ResumeConversionRuleMutation,
  ResumeConversionRuleMutationVariables
>`
  mutation ResumeConversionRuleMutation(
    $input: OpenapiPostV1CurrencyConversionsRulesIdResumeInput!
    $v1Context: V1ContextInput!
  ) {
    v1CurrencyConversionsRulesIdResume(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/v1/currency_conversions/rules/:id/resume") {
      ...ConversionRuleFragment
    }
  }
  ${conversionRuleFragment}
`

export default function useResumeConversionRuleMutation(
  options?: V1MutationOptions<typeof resumeConversionRuleMutation>,
) {
  return useV1Mutation(resumeConversionRuleMutation, options)
}
