import { customerFragment } from '@/ui/screen/Customers/queries/customerFragment'
import { gql } from '@wisp/data'

/** A payment's customer. A deleted customer has little more than an id. */
export const paymentCustomerFragment = gql`
  fragment PaymentCustomerFragment on OpenapiCustomer_or_OpenapiDeletedCustomer {
    __typename
    ... on OpenapiCustomer {
      id
      cacheContextKey: cache_context_key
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
  ${customerFragment}
`
