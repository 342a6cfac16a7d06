/*
 * Selects a subscription's fields, with aliases turning snake_case names into camelCase. The
 * customer is requested in expanded form and is either a full customer or a deleted one, told
 * apart by __typename.
 */
import { gql } from '@wisp/data'
import { customerFragment } from './customerFragment'

/**
 * The interpolation at the end supplies the definition that the CustomerFragment spread needs.
 */
export const subscriptionFragment = gql`
  fragment SubscriptionFragment on OpenapiSubscription @params(expand: ["customer"]) {
    id
    created
    status
    cancelAt: cancel_at
    cancelAtPeriodEnd: cancel_at_period_end
    collectionMethod: collection_method
    currentPeriodEnd: current_period_end
    trialEnd: trial_end
    customerEmail: customer_email
    customerName: customer_name
    customer {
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
    plan {
      id
      name
    }
    object
  }
  ${customerFragment}
`
