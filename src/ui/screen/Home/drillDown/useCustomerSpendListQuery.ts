import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  CustomerSpendListQuery,
  CustomerSpendListQueryVariables,
} from './useCustomerSpendListQuery.generated'

export const customerSpendListQuery = gql<CustomerSpendListQuery, CustomerSpendListQueryVariables>`
  query CustomerSpendListQuery($input: OpenapiGetAjaxCustomerSpendListInput, $v1Context: V1ContextInput!) {
    ajaxCustomerSpendList(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/customer_spend_list") {
      data {
        __typename
        ... on OpenapiCustomer {
          id
          cacheContextKey: cache_context_key
          name
          email
          created
          spendData: spend_data {
            grossSpend: gross_spend
            numPayments: num_payments
            currency
          }
          object
        }
        ... on OpenapiCustomerResourceGuestCustomer {
          id
          created
          object
        }
      }
      hasMore: has_more
    }
  }
`

export default function useCustomerSpendListQuery(options?: V1QueryOptions<typeof customerSpendListQuery>) {
  return useV1Query(customerSpendListQuery, options)
}
