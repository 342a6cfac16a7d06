import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PaymentLinksList() {
  return <ScreenPlaceholder title="Payment links" />
}
