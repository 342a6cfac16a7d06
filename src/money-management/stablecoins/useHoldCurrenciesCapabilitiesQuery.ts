import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  HoldCurrenciesCapabilitiesQuery,
  HoldCurrenciesCapabilitiesQueryVariables,
} from './useHoldCurrenciesCapabilitiesQuery.generated'

export const holdCurrenciesCapabilitiesQuery = gql<
  HoldCurrenciesCapabilitiesQuery,
  HoldCurrenciesCapabilitiesQueryVariables
>`
  query HoldCurrenciesCapabilitiesQuery(
    $input: OpenapiGetV1AccountsAccountCapabilitiesInput!
    $v1Context: V1ContextInput!
  ) {
    accountCapabilities: v1AccountsAccountCapabilities(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/accounts/:account/capabilities") {
      data {
        id
        status
      }
    }
  }
`

export default function useHoldCurrenciesCapabilitiesQuery(
  options?: V1QueryOptions<typeof holdCurrenciesCapabilitiesQuery>,
) {
  return useV1Query(holdCurrenciesCapabilitiesQuery, options)
}
