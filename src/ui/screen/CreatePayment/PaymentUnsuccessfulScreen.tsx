import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PaymentUnsuccessfulScreen() {
  return <ScreenPlaceholder title="Payment unsuccessful" />
}
