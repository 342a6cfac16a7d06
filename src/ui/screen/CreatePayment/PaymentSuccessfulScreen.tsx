import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PaymentSuccessfulScreen() {
  return <ScreenPlaceholder title="Payment successful" />
}
