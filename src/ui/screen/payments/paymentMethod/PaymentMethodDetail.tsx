/*
 * Shows a placeholder titled "Payment method" and loads nothing.
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function PaymentMethodDetail() {
  return <ScreenPlaceholder title="Payment method" />
}
