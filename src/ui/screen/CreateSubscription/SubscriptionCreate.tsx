import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function SubscriptionCreate() {
  return <ScreenPlaceholder title="New subscription" />
}
