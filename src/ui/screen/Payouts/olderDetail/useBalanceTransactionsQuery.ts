import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  BalanceTransactionsQuery,
  BalanceTransactionsQueryVariables,
} from './useBalanceTransactionsQuery.generated'

export const balanceTransactionsQuery = gql<BalanceTransactionsQuery, BalanceTransactionsQueryVariables>`
  query BalanceTransactionsQuery($input: OpenapiGetV1BalanceTransactionsInput, $v1Context: V1ContextInput!) {
    v1BalanceTransactions(input: $input, v1Context: $v1Context)
      @params(expand: ["data.source"])
      @rest(method: "GET", runtimePath: "/v1/balance_transactions") {
      data {
        id
        amount
        currency
        created
        source {
          __typename
          ... on OpenapiCharge {
            id
            object
          }
          ... on OpenapiRefund {
            id
            object
            charge {
              id
            }
          }
          ... on OpenapiDispute {
            id
          }
          ... on OpenapiPayout {
            id
          }
          ... on OpenapiOtherBalanceTransactionSource {
            id
          }
        }
      }
      hasMore: has_more
    }
  }
`

/** Balance transactions with the charge or refund behind each. */
export default function useBalanceTransactionsQuery(
  options?: V1QueryOptions<typeof balanceTransactionsQuery>,
) {
  return useV1Query(balanceTransactionsQuery, options)
}
