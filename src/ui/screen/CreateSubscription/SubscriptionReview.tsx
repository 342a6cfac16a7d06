import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function SubscriptionReview() {
  return <ScreenPlaceholder title="Review" />
}
