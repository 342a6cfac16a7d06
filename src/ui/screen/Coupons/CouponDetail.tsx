import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function CouponDetail() {
  return <ScreenPlaceholder title="Coupon" />
}
