/*
 * Shows a placeholder screen titled "Payment link" and loads no data.
 */
import { ScreenPlaceholder } from '@/ui/kit/ScreenPlaceholder'

export function PaymentLinkDetail() {
  return <ScreenPlaceholder title="Payment link" />
}
