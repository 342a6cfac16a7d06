import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function SubscriptionReview() {
  return <ScreenPlaceholder title="Review" />
}
