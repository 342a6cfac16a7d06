import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function SubscriptionDetail() {
  return <ScreenPlaceholder title="Subscription" />
}
