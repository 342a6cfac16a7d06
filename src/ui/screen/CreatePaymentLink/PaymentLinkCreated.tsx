import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PaymentLinkCreated() {
  return <ScreenPlaceholder title="Payment link created" />
}
