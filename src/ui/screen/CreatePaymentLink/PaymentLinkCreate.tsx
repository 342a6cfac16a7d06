import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentLinkCreate() {
  return <ScreenPlaceholder title="New payment link" />
}
