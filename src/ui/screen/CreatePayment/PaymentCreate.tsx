import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentCreate() {
  return <ScreenPlaceholder title="New payment" />
}
