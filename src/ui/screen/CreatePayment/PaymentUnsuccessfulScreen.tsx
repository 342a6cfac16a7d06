import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentUnsuccessfulScreen() {
  return <ScreenPlaceholder title="Payment unsuccessful" />
}
