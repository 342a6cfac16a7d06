import { customerOrDeletedFragment } from '@/ui/records/customer/queries/customerOrDeletedFragment'
import { gql } from '@wisp/data'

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
      ...CustomerOrDeletedFragment
    }
    plan {
      id
      name
    }
    object
  }
  ${customerOrDeletedFragment}
`
