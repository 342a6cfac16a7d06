import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentLinkReview() {
  return <ScreenPlaceholder title="Review" />
}
