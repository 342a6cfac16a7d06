import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentLinkCreated() {
  return <ScreenPlaceholder title="Payment link created" />
}
