import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type { BalanceQuery, BalanceQueryVariables } from './useBalanceQuery.generated'

export const balanceQuery = gql<BalanceQuery, BalanceQueryVariables>`
  query BalanceQuery($input: OpenapiGetV1BalanceInput, $v1Context: V1ContextInput!) {
    v1Balance(input: $input, v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/balance") {
      available {
        amount
        currency
        sourceTypes: source_types {
          card
          bankAccount: bank_account
        }
      }
      instantAvailable: instant_available {
        amount
        currency
        sourceTypes: source_types {
          card
          bankAccount: bank_account
        }
      }
    }
  }
`

/** The funds that a standard and an instant payout can draw on. */
export default function useBalanceQuery(options?: V1QueryOptions<typeof balanceQuery>) {
  return useV1Query(balanceQuery, options)
}
