import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentLinksList() {
  return <ScreenPlaceholder title="Payment links" />
}
