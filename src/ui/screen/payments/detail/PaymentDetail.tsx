/*
 * Shows a placeholder titled "Payment" and reads no payment.
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentDetail() {
  return <ScreenPlaceholder title="Payment" />
}
