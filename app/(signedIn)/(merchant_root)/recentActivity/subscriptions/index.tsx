/*
 * Shows the subscriptions under recent activity, as `2026` with the new UI, otherwise `classic`.
 */
import { useNewUI } from '@/session/access/useNewUI'
import { SubscriptionsList } from '@/ui/screen/Subscriptions/list/SubscriptionsList'

export default function RecentActivitySubscriptionsRoute() {
  return <SubscriptionsList variant={useNewUI() ? '2026' : 'classic'} />
}
