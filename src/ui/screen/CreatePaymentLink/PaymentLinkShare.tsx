import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PaymentLinkShare() {
  return <ScreenPlaceholder title="Share payment link" />
}
