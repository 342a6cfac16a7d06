import { customerFragment } from '@/ui/screen/Customers/queries/customerFragment'
import { gql } from '@wisp/data'

/** Who paid; of a customer who was deleted since, little more than the id is left. */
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
