import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentLinkDetail() {
  return <ScreenPlaceholder title="Payment link" />
}
