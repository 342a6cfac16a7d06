import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ProgramCardLimitsQuery,
  ProgramCardLimitsQueryVariables,
} from './useProgramCardLimitsQuery.generated'

export const programCardLimitsQuery = gql<ProgramCardLimitsQuery, ProgramCardLimitsQueryVariables>`
  query ProgramCardLimitsQuery($input: OpenapiGetV1CardoraProgramsListInput, $v1Context: V1ContextInput!) {
    v1CardoraProgramsList(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/cardora_programs_list") {
      data {
        id
        capability
        cardSpendingLimits: card_spending_limits {
          amount
          interval
          categories
        }
        cardSpendingLimitsCurrency: card_spending_limits_currency
      }
    }
  }
`

export default function useProgramCardLimitsQuery(options?: V1QueryOptions<typeof programCardLimitsQuery>) {
  return useV1Query(programCardLimitsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
