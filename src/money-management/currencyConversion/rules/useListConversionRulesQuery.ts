import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { conversionRuleFragment } from './conversionRuleFragment'
import type {
  ListConversionRulesQuery,
  ListConversionRulesQueryVariables,
} from './useListConversionRulesQuery.generated'

export const listConversionRulesQuery = gql<ListConversionRulesQuery, ListConversionRulesQueryVariables>`
  query ListConversionRulesQuery(
    $input: OpenapiGetV1CurrencyConversionsRulesInput
    $v1Context: V1ContextInput!
  ) {
    v1CurrencyConversionsRules(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/currency_conversions/rules") {
      data {
        ...ConversionRuleFragment
      }
      hasMore: has_more
      url
    }
  }
  ${conversionRuleFragment}
`

/** One page. `useAllConversionRules` loads them all. */
export default function useListConversionRulesQuery(
  options?: V1QueryOptions<typeof listConversionRulesQuery>,
) {
  return useV1Query(listConversionRulesQuery, { fetchPolicy: 'cache-and-network', ...options })
}
