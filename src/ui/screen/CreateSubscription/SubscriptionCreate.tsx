import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function SubscriptionCreate() {
  return <ScreenPlaceholder title="New subscription" />
}
