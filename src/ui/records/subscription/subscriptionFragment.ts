/*
 * Declares the fields of a full subscription: the list row's, the dates and flags behind its
 * longer status text, and the customer, which is named in expand because its own fields are
 * selected here.
 */
import { customerOrDeletedFragment } from '@/ui/records/customer/queries/customerOrDeletedFragment'
import { gql } from '@wisp/data'
import { subscriptionRowFragment } from './subscriptionRowFragment'

export const subscriptionFragment = gql`
  fragment SubscriptionFragment on OpenapiSubscription @params(expand: ["customer"]) {
    id
    ...SubscriptionRowFragment
    cancelAtPeriodEnd: cancel_at_period_end
    collectionMethod: collection_method
    currentPeriodEnd: current_period_end
    trialEnd: trial_end
    customerName: customer_name
    customer {
      ...CustomerOrDeletedFragment
    }
    object
  }
  ${customerOrDeletedFragment}
  ${subscriptionRowFragment}
`
