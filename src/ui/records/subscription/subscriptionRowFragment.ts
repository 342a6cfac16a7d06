import { gql } from '@wisp/data'

/** What `SubscriptionItem` shows. The customer comes from the query that spreads this. */
export const subscriptionRowFragment = gql`
  fragment SubscriptionRowFragment on OpenapiSubscription {
    id
    created
    status
    cancelAt: cancel_at
    customerEmail: customer_email
    plan {
      id
      name
    }
  }
`
