import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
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
      id
      card {
        id
        last4
        nickname
        cardholder {
          id
          name
        }
      }
      merchantData: merchant_data {
        name
      }
      authorization {
        id
        enrichedMerchantData: enriched_merchant_data {
          merchant {
            logo
          }
        }
      }
    }
  }
`

export default function useTransactionDetailsQuery(options?: V1QueryOptions<typeof transactionDetailsQuery>) {
  return useV1Query(transactionDetailsQuery, { expectedErrors: ['resource_missing'], ...options })
}
