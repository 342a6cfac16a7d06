import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { conversionRuleFragment } from './conversionRuleFragment'
import type {
  RetrieveConversionRuleQuery,
  RetrieveConversionRuleQueryVariables,
} from './useRetrieveConversionRuleQuery.generated'

export const retrieveConversionRuleQuery = gql<
  RetrieveConversionRuleQuery,
  RetrieveConversionRuleQueryVariables
>`
  query RetrieveConversionRuleQuery(
    $input: OpenapiGetV1CurrencyConversionsRulesIdInput!
    $v1Context: V1ContextInput!
  ) {
    v1CurrencyConversionsRulesId(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/currency_conversions/rules/:id") {
      ...ConversionRuleFragment
    }
  }
  ${conversionRuleFragment}
`

export default function useRetrieveConversionRuleQuery(
  options?: V1QueryOptions<typeof retrieveConversionRuleQuery>,
) {
  return useV1Query(retrieveConversionRuleQuery, options)
}
