import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PaymentLinkCreate() {
  return <ScreenPlaceholder title="New payment link" />
}
