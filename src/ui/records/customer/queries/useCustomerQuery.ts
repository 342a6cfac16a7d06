import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { customerFragment } from './customerFragment'
import type { CustomerQuery, CustomerQueryVariables } from './useCustomerQuery.generated'

export const customerQuery = gql<CustomerQuery, CustomerQueryVariables>`
  query CustomerQuery($input: OpenapiGetV1CustomersCustomerInput!, $v1Context: V1ContextInput!) {
    v1CustomersCustomer(input: $input, v1Context: $v1Context)
      @params(expand: ["currency_locked", "lifetime_value"])
      @rest(method: "GET", runtimePath: "/v1/customers/:customer") {
      __typename
      ... on OpenapiCustomer {
        id
        cacheContextKey: cache_context_key
        description
        balance
        currency
        currencyLocked: currency_locked
        lifetimeValue: lifetime_value {
          amount
          currency
        }
        ...CustomerFragment
        object
      }
      ... on OpenapiDeletedCustomer {
        id
        cacheContextKey: cache_context_key
        object
        deleted
      }
    }
  }
  ${customerFragment}
`

export default function useCustomerQuery(options?: V1QueryOptions<typeof customerQuery>) {
  return useV1Query(customerQuery, options)
}
