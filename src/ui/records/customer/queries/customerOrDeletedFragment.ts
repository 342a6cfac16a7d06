import { gql } from '@wisp/data'
import { customerFragment } from './customerFragment'

/** The customer of a payment, an invoice or a subscription. A deleted customer has little more than an id. */
export const customerOrDeletedFragment = gql`
  fragment CustomerOrDeletedFragment on OpenapiCustomer_or_OpenapiDeletedCustomer {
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
