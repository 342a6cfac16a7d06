import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function CouponDetail() {
  return <ScreenPlaceholder title="Coupon" />
}
