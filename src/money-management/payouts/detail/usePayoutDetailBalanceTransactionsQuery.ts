import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { payoutDetailTransactionsSourceFragment } from './payoutDetailTransactionsSourceFragment'
import type {
  PayoutDetailBalanceTransactionsQuery,
  PayoutDetailBalanceTransactionsQueryVariables,
} from './usePayoutDetailBalanceTransactionsQuery.generated'

export const payoutDetailBalanceTransactionsQuery = gql<
  PayoutDetailBalanceTransactionsQuery,
  PayoutDetailBalanceTransactionsQueryVariables
>`
  query PayoutDetailBalanceTransactionsQuery(
    $input: OpenapiGetV1BalanceTransactionsInput
    $v1Context: V1ContextInput!
  ) {
    v1BalanceTransactions(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/balance_transactions") {
      data {
        id
        type
        description
        amount
        currency
        created
        ...PayoutDetailTransactionsSourceFragment
      }
      hasMore: has_more
    }
  }
  ${payoutDetailTransactionsSourceFragment}
`

/** The balance transactions of an automatic payout, its own included. */
export default function usePayoutDetailBalanceTransactionsQuery(
  options?: V1QueryOptions<typeof payoutDetailBalanceTransactionsQuery>,
) {
  return useV1Query(payoutDetailBalanceTransactionsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
