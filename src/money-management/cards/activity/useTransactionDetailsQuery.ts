import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { purchaseFragment } from './purchaseFragment'
import type {
  TransactionDetailsQuery,
  TransactionDetailsQueryVariables,
} from './useTransactionDetailsQuery.generated'

export const transactionDetailsQuery = gql<TransactionDetailsQuery, TransactionDetailsQueryVariables>`
  query TransactionDetailsQuery(
    $input: OpenapiGetV1CardoraTransactionsTransactionInput
    $v1Context: V1ContextInput!
  ) {
    v1CardoraTransactionsTransaction(input: $input, v1Context: $v1Context)
      @params(expand: ["card", "authorization"])
      @rest(method: "GET", runtimePath: "/v1/cardora/transactions/:transaction") {
      ...PurchaseFragment
    }
  }
  ${purchaseFragment}
`

export default function useTransactionDetailsQuery(options?: V1QueryOptions<typeof transactionDetailsQuery>) {
  return useV1Query(transactionDetailsQuery, { expectedErrors: ['resource_missing'], ...options })
}
