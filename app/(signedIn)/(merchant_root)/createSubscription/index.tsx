/*
 * Shows the form that starts the subscription flow.
 */
import { SubscriptionCreate } from '@/ui/screen/CreateSubscription/SubscriptionCreate'

export default function SubscriptionCreateIndex() {
  return <SubscriptionCreate />
}
