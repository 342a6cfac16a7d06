/*
 * Shows the subscription for review within its creation flow.
 */
import { SubscriptionReview } from '@/ui/screen/CreateSubscription/SubscriptionReview'

export default function ReviewSubscription() {
  return <SubscriptionReview />
}
