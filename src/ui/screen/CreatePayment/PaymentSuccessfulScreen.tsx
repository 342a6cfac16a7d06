import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentSuccessfulScreen() {
  return <ScreenPlaceholder title="Payment successful" />
}
