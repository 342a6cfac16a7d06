import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PaymentCreate() {
  return <ScreenPlaceholder title="New payment" />
}
