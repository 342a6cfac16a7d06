import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PaymentLinkReview() {
  return <ScreenPlaceholder title="Review" />
}
