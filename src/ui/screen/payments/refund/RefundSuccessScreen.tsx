/*
 * Shows a fixed "Refund successful" placeholder, without checking any refund.
 */
import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function RefundSuccessScreen() {
  return <ScreenPlaceholder title="Refund successful" />
}
