import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentLinkShare() {
  return <ScreenPlaceholder title="Share payment link" />
}
